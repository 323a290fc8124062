using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Arena;

namespace Brenvale.Game.Tests.Characters;

/// <summary>The character whom the arena sells in this season.</summary>
public sealed class ArenaCharacterTests : ArenaTest
{
    [Fact]
    public void EachFormIsOfferedForItsOwnRankAndPrice()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        var character = CharacterDataManager.Instance.GetCharacterDataById(Arena.GetCurrentSeasonCharacterId())!;
        character.AvatarUnlockList.Clear();
        foreach (var (form, rank, price) in new[] { (CharacterForm.First, 3, 300), (CharacterForm.Second, 6, 20) })
        {
            CharacterUi.OfferInArena(character);
            Game.App.Run(0.5f);
            var dialog = Panels.GetObjByGameState(GameState.ArenaBuyKitPanel)!.Get<ArenaBuyKitPanel>()!;
            Assert.Equal(
                (character.GetName(form), Texts.Get(TextId.ArenaNeedsRank, Arena.GetTierNameById(rank))),
                (dialog.NameText.Text, dialog.Rank.Label.Text));
            Assert.StartsWith(Texts.Times(price) + " ", dialog.Price.Label.Text, StringComparison.Ordinal);
            Panels.HideUI(GameState.ArenaBuyKitPanel);
            character.AvatarUnlockList.Add(form);
        }
    }
}
