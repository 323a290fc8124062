using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Characters;

/// <summary>What cards and dialogs say of the ways to a character whom the player lacks.</summary>
public sealed class CharacterWayTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Dispose() => stage.Dispose();

    /// <param name="from">The page on which the player has tapped the character.</param>
    /// <param name="leadsToKit">Whether the dialog has a way to the kit's page.</param>
    [Theory]
    [InlineData(GameState.CharactorsPanel, true)]
    [InlineData(GameState.KitInfoPanel, false)]
    public void TheDialogLeadsToTheCharactersKitUnlessItsPageIsOpen(GameState from, bool leadsToKit)
    {
        var dialog = stage.Open<AchievementCharactorNewPopPanel>(
            GameState.AchievementCharactorNewPopPanel, new object[] { (int)CharacterEnum.LSKF, from });
        Assert.Equal(
            (false, leadsToKit, !leadsToKit), (dialog.UnlockBtn.ActiveSelf, dialog.GotoBtn.ActiveSelf, dialog.ConfirmBtn.ActiveSelf));
    }

    /// <param name="coins">The character costs 2,500.</param>
    /// <param name="next">A question whether to pay, or an offer of coins.</param>
    [Theory]
    [InlineData(2500, GameState.CommonDialog)]
    [InlineData(2499, GameState.BuyCoinDialog)]
    public void TheExactPriceIsEnoughForACharacterOfAKit(int coins, GameState next)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        stage.Open<AchievementCharactorNewPopPanel>(
            GameState.AchievementCharactorNewPopPanel, new object[] { (int)CharacterEnum.LSKF }).OnUnlockBtn();
        Assert.Equal(next, stage.Panels.GetCurrentState());
    }

    [Fact]
    public void TheArenasRankAndPriceAreShownUntilBothFormsAreOwned()
    {
        var character = Record(CharacterEnum.CANDY);
        var card = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorItem")!.Copy().GetBelow<CharacterCardView>()!;
        Assert.Equal((true, "300"), Seen());
        character.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        Assert.Equal((false, ""), Seen());

        (bool HasTier, string Price) Seen()
        {
            card.Show(character, CharacterOpenFromEnum.MyWorld);
            return (card.ArenaTier.Owner.ActiveSelf, card.PieceBg.ActiveSelf ? card.PieceNumTxt.Text : "");
        }
    }

    /// <param name="character">One whose only way is closed: the first days are over, or the arena has not begun.</param>
    /// <param name="isOver">Whether the way has ended for good.</param>
    [Theory]
    [InlineData(CharacterEnum.YUKATE, true)]
    [InlineData(CharacterEnum.CANDY, false)]
    public void WithoutAWayTheCardTellsWhetherOneWillOpen(CharacterEnum character, bool isOver)
    {
        var dialog = stage.Open<AchievementCharactorPopPanel>(
            GameState.AchievementCharactorPopPanel, new AchievementCharacterData((int)character, true));
        Assert.Equal(
            (false, false, isOver, !isOver, true),
            (dialog.UnlockBtn.ActiveSelf, dialog.Ways.Owner.ActiveSelf, dialog.GetOutOfDate.ActiveSelf, dialog.GetNotOpen.ActiveSelf,
                dialog.CharacterTipDesc.Owner.ActiveSelf));
    }

    [Fact]
    public void ASecondFormWithoutAWayIsNotOpenYet()
    {
        var dialog = stage.Open<CharacterUnlockSecondDialog>(GameState.CharacterUnlockSecondDialog, (int)CharacterEnum.CANDY);
        Assert.Equal(
            (false, false, false, true),
            (dialog.UnlockBtn.ActiveSelf, dialog.GotoBtn.ActiveSelf, dialog.DescText.Owner.ActiveSelf, dialog.NotOpenObj.ActiveSelf));
    }

    /// <param name="character">Who is missing.</param>
    /// <param name="level">A model that waits for Petra, whose way has ended, or one that waits for nobody.</param>
    [Theory]
    [InlineData(CharacterEnum.PETRA, PuzzleName.CleopatraMainGate)]
    [InlineData(CharacterEnum.LILI, PuzzleName.Windmill)]
    public void ACharacterWhoseWayHasEndedCannotBeFetchedForAModel(CharacterEnum character, PuzzleName level)
    {
        var dialog = stage.Open<CharacterDialogSublimation>(GameState.CharacterDialogSublimation, new object[]
        {
            character, level, ActivityTypeCharacterEnum.DailyGacha,
        });
        dialog.OnClickBtn();
        Assert.Equal((false, Texts.Get(TextId.CharacterWayEnded)), (dialog.ActionBtn.Interactable, dialog.ActionText.Text));
        Assert.True(stage.Panels.IsOpenPanel(GameState.CharacterDialogSublimation));
    }

    [Fact]
    public void AGiftOfTheSecondWorldWaitsUntilThatIsOpen()
    {
        CharacterWayRoutes.Open(new(CharacterGetManner.SecondWorldCityGift, [], 0), Record(CharacterEnum.ALICE));
        Assert.Equal([GameState.ToastPrefab], stage.Panels.OpenStates);
    }

    private static CharacterData Record(CharacterEnum character) => Characters.GetCharacterDataById(character)!;
}
