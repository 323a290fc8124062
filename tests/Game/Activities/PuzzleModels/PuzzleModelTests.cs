/*
 * Checks when the puzzle model event is open, which jigsaw comes next, how pieces are traded for
 * models, and what the event's page shows. Most tests call OpenPage first and then change the
 * state behind the page, through Models, Player or stored numbers, to see whether the page or a
 * daily task follows. The task from AddTaskToFinishIt serves as a probe: its progress tells
 * whether the event was counted as finished.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>When the puzzle models begin and end, and what their page offers until then.</summary>
public sealed class PuzzleModelTests : PuzzleModelTest
{
    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void ItBeginsWithTheFourthModel(int models, bool isOpen)
    {
        Run(ActivityOpenStateType.PuzzleModel);
        Player.FinishLevelNum = models;
        Assert.Equal(isOpen, Models.IsActivated());
    }

    [Fact]
    public void TheJigsawsOfAModelThatCanBeBuiltComeBeforeThoseOfLockedOnes()
    {
        var last = Models.ActivityPuzzleDatasList[^1].LevelsId;
        // Unlocked before the page opens, so that the next jigsaw is chosen with this model
        // already buildable. Being in the last group, it would not come first by its place in the
        // list.
        Player.SetUnlockState(last, true);
        OpenPage();
        Assert.Equal(last, Jigsaws.GetLevelId(Models.GetJigsawPuzzleLevelId()));
    }

    [Fact]
    public void TheLastModelIsTradedForExactlyItsPiecesAndFinishesTheEvent()
    {
        OpenPage();
        var last = Models.ActivityDatasList[0];
        // With all other trades owned, the first of the list is the only model missing, and
        // getting it completes the event.
        foreach (var trade in Models.ActivityDatasList.Skip(1)) Player.SetUnlockState(trade.BattleLevels, true);
        var task = AddTaskToFinishIt();
        // One piece short, so the first attempt must be refused. The single piece added later
        // makes the price exact and leaves 0 after the trade.
        Models.ChangeItemPiecesCount(last.ExchangeCount - 1, true);
        Click("ExchangeBtn");
        var model = $"{last.BattleLevels}";
        Game.Hand.Click(model);
        Settle();
        Assert.Contains(Texts.Get(TextId.PiecesShort), DialogText);
        Click("CancelBtnObj");

        Models.ChangeItemPiecesCount(1, true);
        Assert.Equal(Texts.Number(last.ExchangeCount), Panel<KitInfoPanel>(GameState.KitInfoPanel).TopItems.PiecesNumText.Text);
        Click(model, "YesBtnObj");
        Assert.Equal((true, 0), (Player.GetIsUnlocked(last.BattleLevels), Models.CurrentHadItemPiecesCount));
        Assert.Equal(1, task.GetProgress());
    }

    [Fact]
    public void TheLastJigsawIsNoSecondFinishForWhoHasAllModels()
    {
        OpenPage();
        foreach (var trade in Models.ActivityDatasList) Player.SetUnlockState(trade.BattleLevels, true);
        var jigsaws = Models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws).ToList();
        foreach (var jigsaw in jigsaws) Jigsaws.RecordOf(jigsaw).WasFinished.Value = true;
        // The task is added after the models and jigsaws are marked, so its progress could only
        // come from the event raised below.
        var task = AddTaskToFinishIt();
        Jigsaws.Solved.Raise((int)jigsaws[^1]);
        Assert.Equal(0, task.GetProgress());
    }

    [Fact]
    public void AMailWithPiecesShowsOnTheOpenPage()
    {
        OpenPage();
        var key = $"LasVegasCurrentItemPiecesDataKey_{Models.ActivityId}";

        // The mailbox raises the stored number, and then tells the event.
        UserDataManager.Instance.SetInt(key, 50);
        // The number is already stored as 50 when the event hears of it, so the page must show 50
        // and not add it again to make 100.
        Models.AddData(key, "50");
        Assert.Equal("50", Page.ExchangeBtnCount.Text);
    }

    /// <param name="days">The full days until the end.</param>
    [Theory]
    [InlineData(14, false)]
    [InlineData(13, true)]
    public void ThePackThatSpeedsThingsUpIsSoldInTheLastTwoWeeks(int days, bool isSold)
    {
        OpenPage();
        // The extra hour keeps the number of full days at the row's value while the test runs: 13
        // days and an hour still count as 13.
        Models.GetActivityOpenStateData()!.endTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(days).AddHours(1));
        // Changing the end date tells the page nothing; this signal comes before the button is
        // checked.
        Models.ItemChanged.Raise(ItemType.Pieces);
        Assert.Equal(isSold, Page.SpeedUpPackageBtn.ActiveSelf);
        // An ended event sells no pack, even though its end date still lies ahead here.
        Models.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.False(Models.IsShowSpeedUpPackage());
    }

    [Fact]
    public void ItsVipButtonMovesUntilAMemberHasTakenTheGift()
    {
        OpenPage();
        var icon = Panel<ActivityVipButton>(GameState.OverallActivtyBar).VipIcon!;
        Assert.True(icon.Enabled);
        VipDataManager.Instance.BuyMonthCardSuccess();
        // Membership alone does not stop the movement; only taking the gift does.
        Assert.True(icon.Enabled);
        ActivityVipGifts.Instance.GetVip(Models.Rules.Vip);
        Assert.False(icon.Enabled);
    }

    [Fact]
    public void WhileARoundIsExtendedThePlacesOfItsRankingAreCounted()
    {
        StartRound(ActivityOpenStateType.PuzzleModel);
        // One hour past the end puts the round into the time in which its ranking is settled.
        SkipTo(Models.EndDate.AddHours(1));
        Game.App.Get<Settings>().Set(CloudDataKey.IsHaveNewPuzzle, 0);
        Hub.RefreshOutdatedStates();
        Settle();
        Open(OverallActivityType.PuzzleModel);
        var ranking = Panel<PuzzleModelRanking>(GameState.OverallActivtyBar);
        Assert.Equal((true, Texts.Get(TextId.KitRankSettling)), (ranking.Owner.ActiveSelf, ranking.RankListText.Text));
    }
}
