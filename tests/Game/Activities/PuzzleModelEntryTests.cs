/*
 * Checks the entries to the jigsaws of the puzzle models: what they cost, when they are kept, and
 * when they are refused. Most tests begin with OpenPage, which starts the activity for a player
 * who is far enough and opens its page. They then set the amount of a currency, buy or enter
 * through the activity's manager, and compare what is left with the kind of entry that is held.
 * The last tests deal with the start of the activity, the daily task, the VIP button and the
 * ranking.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What an entry to the puzzle models' jigsaws costs when it is refused, sold out, or paid before.</summary>
public sealed class PuzzleModelEntryTests : ActivityTest
{
    private static ClimbTowerPuzzleModelActivityManager Models => ClimbTowerPuzzleModelActivityManager.Instance;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    [Fact]
    public void APaidEntryIsKeptWhenAModelsResultOpensTheJigsawForNothing()
    {
        OpenPage();
        // Exactly the price of one entry, so the 0 at the end proves that it was paid.
        Own(GoodsType.Diamond, 10);
        Models.BuyEntry();
        Settle();
        // Opened from a result panel, the jigsaw needs no entry. Closing it must leave the paid
        // diamond entry in place for the next one.
        Jigsaws.StartLevel(Models.GetJigsawPuzzleLevelId(), GameState.puzzleResultPanel, false, 0);
        Settle(2);
        Click("JigsawPuzzlePanel/CloseBtn");
        Assert.Equal((EntryPuzzleType.DiamondEntryPuzzle, 0), (Models.GetCurrentEntryPuzzleType(), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void WhatWasChosenForTheNextJigsawStaysWhenAnotherOneIsOpenedForNothing()
    {
        OpenPage();
        Models.SetCurrentEntryPuzzleType(EntryPuzzleType.TicketEntryPuzzle);
        // Takes a jigsaw other than the one that is next, because the choice belongs to the next
        // one only.
        var other = Models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws)
            .First(each => each != Models.GetJigsawPuzzleLevelId());
        Jigsaws.StartLevel(other, GameState.puzzleResultPanel, false, 0);
        Settle(2);
        Assert.Equal(EntryPuzzleType.TicketEntryPuzzle, Models.GetCurrentEntryPuzzleType());
    }

    [Fact]
    public void TheJigsawsOfAModelThatCanBeBuiltComeBeforeThoseOfLockedOnes()
    {
        // The last model in the list is unlocked, so it can only come first because open models
        // are put before locked ones.
        var last = Models.ActivityPuzzleDatasList[^1].LevelsId;
        Player.SetUnlockState(last, true);
        OpenPage();
        Assert.Equal(last, Jigsaws.GetLevelId(Models.GetJigsawPuzzleLevelId()));
    }

    [Fact]
    public void ARefusedOrSoldOutEntryCostsNothing()
    {
        OpenPage();
        Own(GoodsType.Diamond, 100);
        // The server refuses the payment as if the diamonds had been spent before. The bad line
        // lasts only for this block, so the later purchase meets a working one.
        using (new BadLine(Game.App) { Spent = [GoodsType.Diamond], Fault = LineFault.SpentBefore })
        {
            Models.BuyEntry();
            Settle();
            Click("YesBtnObj");
        }

        // All 6 purchases of the day are still left and no entry is held, so the refusal did not
        // count as a purchase.
        Assert.Equal((6, EntryPuzzleType.None), (Models.GetBuyTicketCount(), Models.GetCurrentEntryPuzzleType()));
        Own(GoodsType.Diamond, 100);
        // With no purchases left for today, the attempt must take none of the 100 diamonds.
        UserDataManager.Instance.SetInt($"LasVegasTodayBuyTicketNumberKey_{Models.ActivityId}", 0);
        Models.BuyEntry();
        Settle();
        Assert.Equal((100, EntryPuzzleType.None), (Player.GetGoods(GoodsType.Diamond), Models.GetCurrentEntryPuzzleType()));
    }

    /// <param name="coins">What the player has.</param>
    /// <param name="left">The coins and the day's entries that are left.</param>
    [Theory]
    [InlineData(EntryPuzzleType.RetryNoEntryPuzzle, 600, 0, 1)]
    [InlineData(EntryPuzzleType.CoinEntryPuzzle, 1300, 100, 1)]
    [InlineData(EntryPuzzleType.CoinEntryPuzzle, 100, 100, 2)]
    public void AnEntryForCoinsCountsAsOneOfTheDaysVideos(EntryPuzzleType entry, int coins, int left, int videos)
    {
        KitSettings.Channel = "cnArm";
        OpenPage();
        Own(GoodsType.Coin, coins);
        Assert.Equal(2, Models.GetVideoPlayCount());
        Models.Enter(entry);
        Settle(2);
        // The dialog comes up in some of the cases only, so it is confirmed just when it is there.
        if (Ui.IsOpenPanel(GameState.CommonDialog)) Click("YesBtnObj");
        // A retry costs 600 coins and an entry 1200, which leaves 100 of 1300. Both lower the
        // day's videos from 2 to 1. With only 100 coins nothing is paid, and the count stays at 2.
        Assert.Equal((left, videos), (Player.GetGoods(GoodsType.Coin), Models.GetVideoPlayCount()));
    }

    /// <param name="diamonds">What the player has.</param>
    /// <param name="exchanged">What the game offers to exchange for coins.</param>
    [Theory]
    [InlineData(100, 100)]
    [InlineData(99, 30)]
    public void WhoLacksCoinsCanExchangeAsManyDiamondsAsThereAre(int diamonds, int exchanged)
    {
        KitSettings.Channel = "cnArm";
        OpenPage();
        Own(GoodsType.Coin, 0);
        Own(GoodsType.Diamond, diamonds);
        Ui.ShowUI(Models.Rules.CoinEntry, UIGroup.SECOND);
        Settle();
        Click("BuyBtn", "BuyCoinDialog/ExchangeBtn");
        // With 100 diamonds all 100 are exchanged. With 99 the offer falls to 30, which leaves 69.
        Assert.Equal(diamonds - exchanged, Player.GetGoods(GoodsType.Diamond));
        Assert.True(Player.GetGoods(GoodsType.Coin) > 0);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void ItBeginsWithTheFourthModel(int models, bool isOpen)
    {
        Run(ActivityOpenStateType.PuzzleModel);
        // The activity is running in both cases, so only the number of finished models decides.
        Player.FinishLevelNum = models;
        Assert.Equal(isOpen, Models.IsActivated());
    }

    [Fact]
    public void TheLastJigsawIsNoSecondFinishForWhoHasAllModels()
    {
        var tasks = DailyTaskDataModule.Instance;
        OpenPage();
        foreach (var trade in Models.ActivityDatasList) Player.SetUnlockState(trade.BattleLevels, true);
        var jigsaws = Models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws).ToList();
        // With all models unlocked and all jigsaws finished beforehand, the activity counts as
        // complete before the event below is raised.
        foreach (var jigsaw in jigsaws) Jigsaws.RecordOf(jigsaw).WasFinished.Value = true;
        var parameter = $"{(int)DailyTaskActivityType.ClimbTowerLostPiecesActivity}";
        tasks.OnRefreshData([new() { Id = 1, TypeID = (int)DailyTaskType.CompleteActivity, TypeParameter = parameter }]);
        Jigsaws.Solved.Raise((int)jigsaws[^1]);
        // The daily task asks for completing this activity, and solving the last jigsaw again must
        // not count towards it.
        Assert.Equal(0, tasks.GetTaskData(1)!.GetProgress());
    }

    [Fact]
    public void ItsVipButtonMovesUntilAMemberHasTakenTheGift()
    {
        OpenPage();
        var icon = Panel<ActivityVipButton>(GameState.OverallActivtyBar).VipIcon!;
        Assert.True(icon.Enabled);
        VipDataManager.Instance.BuyMonthCardSuccess();
        // Membership alone does not stop the icon; taking the gift does.
        Assert.True(icon.Enabled);
        ActivityVipGifts.Instance.GetVip(Models.Rules.Vip);
        Assert.False(icon.Enabled);
    }

    [Fact]
    public void WhileARoundIsExtendedThePlacesOfItsRankingAreCounted()
    {
        Player.FinishLevelNum = 20;
        StartRound(ActivityOpenStateType.PuzzleModel);
        SkipTo(Models.EndDate.AddHours(1));
        // The round ended an hour ago and no new puzzle is reported, so refreshing the states
        // extends it. The ranking then stays visible but shows the text for settling.
        Game.App.Get<Settings>().Set(CloudDataKey.IsHaveNewPuzzle, 0);
        Hub.RefreshOutdatedStates();
        Settle();
        Open(OverallActivityType.PuzzleModel);
        var ranking = Panel<PuzzleModelRanking>(GameState.OverallActivtyBar);
        Assert.Equal((true, Texts.Get(TextId.KitRankSettling)), (ranking.Owner.ActiveSelf, ranking.RankListText.Text));
    }

    private void OpenPage()
    {
        // 20 finished models are well above the 4 that the activity asks for. The activity has to
        // run and its tickets have to be set for the day before the page is opened.
        Player.FinishLevelNum = 20;
        AssetProvider.Instance.UseSimulatedPath = true;
        Run(ActivityOpenStateType.PuzzleModel);
        Models.FreshTicketByDate();
        Open(OverallActivityType.PuzzleModel);
    }
}
