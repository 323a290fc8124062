/*
 * Checks that a closed character disappears from cards, unlocking, purchases, piece names and
 * counts. Tests pass the closed ids to the data manager, or enter a character for the arena's next
 * season, and then read the manager or a panel on the stage. Cards do not follow by themselves
 * here: they are refreshed after each change.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Characters;

/// <summary>Characters that the server or the arena keeps back for now.</summary>
public sealed class ClosedCharacterTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ACharacterThatTheServerClosesIsComingSoonUntilItOpensAgain()
    {
        var suzu = Record(CharacterEnum.YUKATE);
        suzu.AvatarUnlockList.Add(CharacterForm.First);
        var template = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorItem")!;
        var card = template.Copy().GetBelow<AchievementCharacterItem>()!;
        card.InitData(suzu, CharacterOpenFromEnum.KitInfo);
        // Suzu is the only character owned, so hers is also the highest owned id.
        Assert.Equal((false, true, suzu.Id), Seen());

        Characters.UpdateCharacterShowStatusFromServer([suzu.Id]);
        card.RefreshCharacterInfo();
        card.HandleOpenEvent(); // As by a tap.
        // She still has her first form, but while closed she does not count as owned, and the
        // highest id falls to 0. The tap must open no panel either.
        Assert.Equal((true, false, 0), Seen());
        Assert.Empty(stage.Panels.OpenStates);

        // The list replaces the one before, so an empty list opens all that the server had closed.
        Characters.UpdateCharacterShowStatusFromServer([]);
        card.RefreshCharacterInfo();
        Assert.Equal((false, true, suzu.Id), Seen());

        (bool IsComingSoon, bool HasDetails, int LatestOwned) Seen()
        {
            var view = card.Get<CharacterCardView>()!;
            return (view.ComingSoon.ActiveSelf, view.Details.ActiveSelf, Characters.GetMaxUnlockedCharacterId());
        }
    }

    [Fact]
    public void AClosedCharacterCannotJoinNorBeBought()
    {
        var greta = Record(CharacterEnum.BEERGRIL);
        PlayerDataManager.Instance.SetGoods(greta.GetPieceGoodsType(), greta.NeedMaxPieceCount);
        // Shows that the pieces are enough, so that the refusal below can only come from the
        // closing.
        Assert.True(greta.IsCanUnlock());
        Characters.UpdateCharacterShowStatusFromServer([greta.Id]);
        Assert.False(greta.IsCanUnlock());
        CharacterPurchase.Offer(greta);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void PiecesOfAClosedCharacterNameNobody()
    {
        Characters.UpdateCharacterShowStatusFromServer([(int)CharacterEnum.BEERGRIL]);
        // The lookup gives null for such a piece, and callers must be ready for that.
        Assert.Null(Characters.GetCharacterByPieceType(GoodsType.BEERGRIL_First_Piece));
    }

    [Fact]
    public void APropertyWithOneCharacterShowsOneCard()
    {
        Characters.UpdateCharacterShowStatusFromServer([(int)CharacterEnum.BEERGRIL]); // Only Suzu is left with this property.
        var gallery = stage.Open<CharactorsPanel>(GameState.CharactorsPanel);
        gallery.InitByEnterType(CharacterEnterType.CharactorTag1, 0, showHand: true); // Without the offers of a running game.
        gallery.OpenUIByEnterType(CharacterEnterType.CharactorTag1);
        stage.App.Frames(2);
        var card = Assert.Single(gallery.Cards.Owner.GetAllBelow<AchievementCharacterItem>());
        // The count reads owned of shown: none of one, as the closed character is left out of the
        // total as well.
        Assert.Equal((CharacterEnum.YUKATE, "0/1"), (card.CurrentData!.CharacterEnum, gallery.CountText.Text));
    }

    [Fact]
    public void TheCharacterOfTheArenasNextSeasonIsNotAnnounced()
    {
        // Taken before the config changes, because the total is worked out from its present state.
        var count = Characters.TotalCharacterCount;
        // Changes the loaded config entry in place; the server closes nobody in this test.
        LocalModelManager.Instance.BattleArea_ArenaConfig.GetBeanById(ArenaManager.IdNextSeason)!.CharactorId = (int)CharacterEnum.ALICE;
        Assert.DoesNotContain(Record(CharacterEnum.ALICE), Characters.GetCharactorDatasByTag(0));
        Assert.Equal(count - 1, Characters.TotalCharacterCount);
    }

    private static CharacterData Record(CharacterEnum character) => Characters.GetCharacterDataById(character)!;
}
