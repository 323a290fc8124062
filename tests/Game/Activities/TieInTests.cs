/*
 * Tests the two tie-in activities, Tamberlo and EntityModel, from their shared bar and entrance to
 * their pop-up, levels and result panel. Many tests use TieInDebugOptions or the managers'
 * switches first, because the tie-ins are not on offer by default. Offers and red dots are then
 * checked on the managers directly, while levels, sharing and the shop are reached by clicks. The
 * helpers at the end open the result panel without playing a level, or walk from the entrance to
 * the EntityModel tab.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Activities;

public sealed class TieInTests : ActivityTest
{
    /// <summary>
    /// Looks the panel up on each use, so after a replay it is the panel open then and not one kept
    /// from before.
    /// </summary>
    private static EntityModelResultPanel Result => Panel<EntityModelResultPanel>(GameState.EntityModelResultPanel);

    [Fact]
    public void TheTieInsHaveABarOfTheirOwn()
    {
        new TieInDebugOptions().ShowTieIns();
        Settle(3);

        var tabs = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetAllBelow<ActivityTab>();
        // Compares the order as well as the contents, and the click below relies on it: index 1 is
        // the EntityModel tab.
        Assert.Equal([OverallActivityType.Tamberlo, OverallActivityType.EntityModel], tabs.Select(tab => tab.Activity.Kind));
        Assert.False(TamberloManager.Instance.IsShowRedPoint());

        Click(tabs[1].Name);
        Assert.False(Game.Hand.Sight.CanTouch("joinBtnObj"));
        Click("ShopBtn");
        Assert.True(Ui.IsOpenPanel(GameState.EntityModelInfoPanel));
        Assert.False(EntityModelManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void TheirEntranceShakesOnlyWhileOneIsNew()
    {
        new TieInDebugOptions().TieInHiddenButtons = true;
        Settle();
        var entrance = Game.App.World.FindComponent<EntityModelToActivityEntrance>()!;
        // Waits for a moment in which the icon is tilted, so that the angle of 0 checked later
        // shows that the shaking was stopped.
        Game.App.RunUntil(() => entrance.Icon.Owner.LocalAngles.Z != 0);
        // Both lines must be marked as entered, since one that is still new is enough to keep the
        // entrance shaking.
        foreach (var line in new TieInManager[] { TamberloManager.Instance, EntityModelManager.Instance }) line.SetIsEnterModelInfoKey();
        entrance.RefreshButton();
        Assert.Equal((0, false), (entrance.Icon.Owner.LocalAngles.Z, entrance.RedPoint.Owner.ActiveSelf));
    }

    [Fact]
    public void TheSecondTieInGreetsOnceAndThenWaitsForMoreLevels()
    {
        var tieIn = TamberloManager.Instance;
        Assert.False(tieIn.TryShowPopUp());

        tieIn.IsSwitchedOn = true;
        // Three finished levels are too few for the greeting and four are enough, so this pair
        // pins the limit.
        Player.SetLevelCompleteCount(3);
        Assert.False(tieIn.TryShowPopUp());
        Player.SetLevelCompleteCount(4);
        Assert.True(tieIn.TryShowPopUp());
        Assert.True(Ui.IsOpenPanel(GameState.TamberloPopPanel));
        Assert.False(tieIn.TryShowPopUp());

        // Three more finishes earn a second pop-up, but the next five earn none: with the
        // greeting, the first day has had its two.
        AttributionKeys.FinishesToday.Value += 3;
        Assert.True(tieIn.TryShowPopUp());
        AttributionKeys.FinishesToday.Value += 5;
        Assert.False(tieIn.TryShowPopUp());

        SkipTo(TimeManager.Now.AddDays(1));
        tieIn.FreshTicketByDate(TimeManager.Now);
        // On the new day no greeting uses up a turn, so both steps count, at 3 finishes and at 8.
        // The tuple calls TryShowPopUp twice from left to right, and the second call at the same
        // count must be refused.
        foreach (var finished in new[] { 3, 8 })
        {
            AttributionKeys.FinishesToday.Value = finished;
            Assert.Equal((true, false), (tieIn.TryShowPopUp(), tieIn.TryShowPopUp()));
        }
    }

    [Fact]
    public void ARedeemedModelIsMarkedUntilItIsPlayedAndNoLongerOffered()
    {
        var tieIn = TamberloManager.Instance;
        (tieIn.IsSwitchedOn, tieIn.ShowsHiddenButtons) = (true, true);
        Player.SetLevelCompleteCount(4);
        Assert.Equal((true, false), (tieIn.IsShowRedPoint(), tieIn.IsShowPuzzleRedDot()));
        Player.LevelDataDic[PuzzleName.Tamberlo] = new();
        Player.SetUnlockState(PuzzleName.Tamberlo, true);
        // Owning the model swaps the marks: the offer's dot goes out, the puzzle's dot lights up,
        // and the pop-up no longer comes.
        Assert.Equal((false, true, false), (tieIn.IsShowRedPoint(), tieIn.IsShowPuzzleRedDot(), tieIn.TryShowPopUp()));
        // The pass with the tie-in switched off has to come first: entering then leaves the dot,
        // while entering with it switched on clears it for good. The switch is turned on again
        // before the check, so both passes read the dot under the same condition.
        foreach (var isOn in new[] { false, true })
        {
            tieIn.IsSwitchedOn = isOn;
            tieIn.EnterTamberloPuzzle();
            tieIn.IsSwitchedOn = true;
            Assert.Equal(!isOn, tieIn.IsShowPuzzleRedDot());
        }
    }

    [Fact]
    public void ABarredPlayerCannotPlayItsLevel()
    {
        OpenFirstTieIn();
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        Click("joinBtnObj");
        Assert.Contains(Texts.Get(TextId.ActivityBarred), DialogText);
        // Closes the first dialog, so that the text checked next can only come from the replay
        // attempt.
        Click("YesBtnObj");
        // Called directly because the replay button cannot be touched before the level has been
        // finished.
        Panel<EntityModelActivityInfoPanel>(GameState.OverallActivtyBar).OnReplayBtnCallBack();
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityBarred), DialogText);
        Assert.False(IsInLevel);
    }

    [Fact]
    public void ItsLastHoursAreCountedAndAFarEndIsNot()
    {
        var tieIn = TamberloManager.Instance;
        // The extra half minute keeps the text at 5 hours and 30 minutes even if a few seconds
        // pass before it is read.
        tieIn.EndDate = TimeManager.Now.AddHours(5).AddMinutes(30.5);
        Assert.Equal((true, Texts.Get(TextId.TieInHoursLeft, 5, 30)), (tieIn.HasEndInSight, tieIn.GetLeftTimeStr()));
        // An end 365.5 days away still counts as in sight and one 366.5 days away does not, so the
        // limit lies between them.
        tieIn.EndDate = TimeManager.Now.AddDays(365.5);
        Assert.True(tieIn.HasEndInSight);
        tieIn.EndDate = TimeManager.Now.AddDays(366.5);
        Assert.False(tieIn.HasEndInSight);
    }

    [Fact]
    public void TheFirstTieInsLevelReturnsToItsTabAndCanBeReplayed()
    {
        OpenFirstTieIn();
        Assert.False(Game.Hand.Sight.CanTouch("replayBtnObj"));
        Click("joinBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        // Marks the level as finished without solving it; leaving the battle then has to lead back
        // to this tab.
        Player.SetFinishStatus(PuzzleName.Morrowfen, true);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Settle();
        Assert.Equal(OverallActivityType.EntityModel, Hub.CurrentActivityType);
        Assert.False(Game.Hand.Sight.CanTouch("joinBtnObj"));

        // Gives the replay some saved progress to discard, without which the last check would
        // prove nothing.
        Player.SetPuzzleProgress(PuzzleName.Morrowfen, "A01");
        Click("replayBtnObj", "YesBtnObj");
        Assert.True(PuzzleManager.Instance.IsEnterBattle);
        Assert.False(Player.IsHaveProgress(PuzzleName.Morrowfen));
    }

    [Fact]
    public void TheRedeemButtonLeadsToTheSettings()
    {
        new TieInDebugOptions { TieInHiddenButtons = true }.ShowTamberloPopUp();
        Settle();
        Click("ExchangeBtn");
        Assert.False(Ui.IsOpenPanel(GameState.TamberloPopPanel));
        Assert.True(Ui.IsOpenPanel(GameState.Setting));
    }

    [Fact]
    public void EachLineKnowsOnlyTheModelOfItsOwnLevel()
    {
        Assert.Equal(2, TamberloManager.Instance.GetEntityModelData(PuzzleName.Tamberlo)!.Id);
        Assert.Null(TamberloManager.Instance.GetEntityModelData(PuzzleName.Morrowfen));
    }

    [Fact]
    public void ItsLevelPaysItsOwnCoinsForTheFirstFinishOnly()
    {
        // Worked out before the panel opens, because opening it already pays the 666 coins.
        var expected = Player.GetGoods(GoodsType.Coin) + 666;
        OpenResult();
        Assert.Equal(Texts.Number(expected), Result.Flight.GoldNum.Text);

        Click("ReplayBtn", "YesBtnObj");
        // Current is null while the level loads, and the automatic solving needs pieces in the
        // tray.
        Game.App.RunUntil(() => BattlePanel.Current != null && BattlePanel.Current.Tray.Left > 0);
        BattlePanel.Current!.OnHandleAutoPuzzle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.EntityModelResultPanel));
        Settle(3);
        Assert.Equal((expected, false), (Player.GetGoods(GoodsType.Coin), Result.Reward.ActiveSelf));
    }

    [Fact]
    public void TheResultLeadsToTheShopThatSellsTheModel()
    {
        OpenResult();
        Click("SeeBtn");
        Assert.Equal(HttpUrlConfig.ModelShopUrl, Assert.Single(((HeadlessDesktop)Game.App.Get<Device>().Desktop).Opened).AbsoluteUri);
    }

    [Fact]
    public void WithoutABrowserThePlayerGetsTheAddressOfTheShop()
    {
        var desktop = (HeadlessDesktop)Game.App.Get<Device>().Desktop;
        // Set before the click, so that SeeBtn leads to a question, and YesBtnObj puts the address
        // on the clipboard instead of opening it.
        desktop.HasBrowser = false;
        OpenResult();
        Click("SeeBtn", "YesBtnObj");
        Assert.Equal(HttpUrlConfig.ModelShopUrl, desktop.Clipboard);
    }

    [Fact]
    public void OnePictureOfItsModelIsSharedOnceAndThenSaved()
    {
        OpenResult();
        Result.Pictures.ShareButton.Click();
        // The second click follows at once, before the app runs on, and must not produce a second
        // file.
        Result.Pictures.ShareButton.Click();
        Settle();
        Click("YesBtnObj");
        Assert.Single(SavedPictures());

        // Without its camera, nothing can be photographed again.
        LiveActioncameraController.Instance.GetPictureFunction().Target = null;
        // With no camera target left, this file can only come from the picture taken earlier, and
        // it raises the count from 1 to 2.
        Click("DownLoad", "YesBtnObj");
        Assert.Equal(2, SavedPictures().Length);

        string[] SavedPictures() =>
            Directory.GetFiles(Game.App.Get<Device>().Desktop.PicturesFolder, "*.png", SearchOption.AllDirectories);
    }

    private void OpenResult()
    {
        Game.Open(GameState.EntityModelResultPanel);
        Settle(3);
    }

    /// <summary>
    /// First makes sure that the entrance is out of reach, then switches the hidden buttons on. The
    /// tab's name contains its sort id, so it is looked up and not written out.
    /// </summary>
    private void OpenFirstTieIn()
    {
        Assert.False(Game.Hand.Sight.CanTouch("EntityModelEnter"));
        new TieInDebugOptions().TieInHiddenButtons = true;
        Settle();
        Click("EntityModelEnter", $"Toggle_Item_{Hub.GetOverallActivitySortID(OverallActivityType.EntityModel)}");
    }
}
