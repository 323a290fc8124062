/*
 * Checks which form of a character the arena puts up for sale, and at what rank and price. The
 * forms a character already owns decide this, so the tests change AvatarUnlockList and then read
 * the purchase panel. One test opens the offer directly for the season's character, the other by
 * way of the button on the character's own screen. Both load the season first, because the offer
 * depends on it.
 */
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
        // With no form owned, the first one is on offer.
        character.AvatarUnlockList.Clear();
        // The order matters. Each round ends by adding its form to the character, and that puts
        // the next form on offer: rank 3 and 300 for the first, rank 6 and 20 for the second.
        foreach (var (form, rank, price) in new[] { (CharacterForm.First, 3, 300), (CharacterForm.Second, 6, 20) })
        {
            CharacterUi.OfferInArena(character);
            Game.App.Run(0.5f);
            var dialog = Panels.GetObjByGameState(GameState.ArenaBuyKitPanel)!.Get<ArenaBuyKitPanel>()!;
            Assert.Equal(
                (character.GetName(form), Texts.Get(TextId.ArenaNeedsRank, Arena.GetTierNameById(rank))),
                (dialog.NameText.Text, dialog.Rank.Label.Text));
            // The space keeps a longer number from passing, such as 200 where 20 is expected. What
            // follows the price isn't checked.
            Assert.StartsWith(Texts.Times(price) + " ", dialog.Price.Label.Text, StringComparison.Ordinal);
            // Closed so that the next round reads a panel opened for its own form.
            Panels.HideUI(GameState.ArenaBuyKitPanel);
            character.AvatarUnlockList.Add(form);
        }
    }

    [Fact]
    public void TheArenaOffersTheSecondFormOnTheCharactersScreen()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.CANDY)!;
        character.AvatarUnlockList.Add(CharacterForm.First);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.CANDY);
        // The screen doesn't open within the call, and the button is needed from it further down.
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.CharacterDetailsPanel));
        Game.App.Run(1);
        character.AvatarUnlockList.Add(CharacterForm.First); // The server's record, which has come meanwhile, doesn't know of it.
        // With the first form owned and the second not, the button leads to the arena's offer.
        Panels.GetObjByGameState(GameState.CharacterDetailsPanel)!.Get<CharacterDetailsPanel>()!.CollectionBtnObj.OnClickCollectionBtn();
        Assert.Equal(
            character.GetName(CharacterForm.Second),
            Panels.GetObjByGameState(GameState.ArenaBuyKitPanel)!.Get<ArenaBuyKitPanel>()!.NameText.Text);
    }
}
