/*
 * Goes through the pages of the two events as a player does and checks who is let in, what it
 * costs and what is kept when the way is barred. OpenAlbum and OpenPuzzleModels start an event and
 * open its tab, both through OpenTab; Expect then acts, reads the dialog and closes it. The
 * managers are shared instances, so tests change their state directly and raise an event where an
 * open page has to follow. A few tests make an album manager of their own instead.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Who gets into the jigsaws of the album and of the puzzle models, and at which price.</summary>
public sealed class JigsawEntryTests : ActivityTest
{
    private static ClimbTowerPuzzleModelActivityManager Models => ClimbTowerPuzzleModelActivityManager.Instance;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    [Fact]
    public void WhoCannotPlayThePuzzleModelsIsToldWhyOnEachWayIn()
    {
        OpenPuzzleModels();
        var page = Game.App.World.FindComponent<PuzzleModelPanel>()!;
        Game.App.Get<Device>().IsCutOff = true;
        Expect(TextId.NoNetwork, () => Click("Start"));
        // The connection is restored before the player is barred, so each dialog has just one
        // possible reason.
        Game.App.Get<Device>().IsCutOff = false;

        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        // The handlers are called by name, so no button has to be on show for its way to be
        // checked.
        foreach (var way in new[] { "StartLevel", "ContinueLevel", "FreeLevel", "VideoLevel", "DiamondLevel", "CoinLevel" })
            Expect(TextId.ActivityBarred, () => page.Call($"OnClick{way}"));
        // None of the refused ways may have used up a ticket.
        Assert.Equal((false, 3), (Ui.IsOpenPanel(GameState.JigsawPuzzlePanel), Models.GetHadTicketCount()));
    }

    [Fact]
    public void WhoCannotPlayTheAlbumIsToldWhyAndKeepsGiftAndKey()
    {
        OpenAlbum();
        // A finished page offers its gift, which a barred player must not be able to take.
        Lost.GetStairDataByIndex(0)!.Finish();
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        foreach (var target in new[] { "ActivityPuzzle2", "Gift" }) Expect(TextId.ActivityBarred, () => Click(target));
        AntiCheatingManager.Instance.IsCheatingPlayer = false;
        Assert.False(Lost.IsStairFinishedGift());

        // With the gift taken and a key in hand, the challenge button could lead on, so only the
        // bar or the missing network holds the player back.
        Click("Gift", "LostPiecesGiftPanel/CloseBtn");
        Lost.ChangeUpStairKeyCount(1);
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        Expect(TextId.ActivityBarred, () => Click("ActivityChallengeBtn"));
        AntiCheatingManager.Instance.IsCheatingPlayer = false;
        Game.App.Get<Device>().IsCutOff = true;
        Expect(TextId.NoNetwork, () => Click("ActivityChallengeBtn"));
        Game.App.Get<Device>().IsCutOff = false;
        // The index may be negative while no page is being played; Max counts that as the first
        // page.
        Assert.Equal((1, 0), (Lost.GetHadKeyCount(), Math.Max(Lost.GetCurrentBattleStairIndex(), 0)));

        // An ended event answers with a toast and not a dialog, so Expect can't be used here. The
        // key is kept all the same.
        Lost.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Click("ActivityChallengeBtn");
        Assert.Equal((true, 1), (Ui.IsOpenPanel(GameState.ToastPrefab), Lost.GetHadKeyCount()));
    }

    [Fact]
    public void TheAlbumsGuideEndsWithItsPageAndABarredPlayerGetsNoKey()
    {
        Player.AfData.Day = 2;
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        OpenTab(ActivityOpenStateType.LostPieces, OverallActivityType.LostPieces);
        Assert.False(Ui.IsOpenPanel(GameState.LostPiecesGuidePanel));
        AntiCheatingManager.Instance.IsCheatingPlayer = false;

        // The refused visit must not use up the guide: it still comes when the same player opens
        // the page later.
        Open(OverallActivityType.LostPieces);
        Click("LostPiecesGuidePanel/StartBtn");
        Assert.True(Hub.IsGuideState);
        // Closing everything without finishing the guide has to end its state too.
        Ui.HideAllUI();
        Settle();
        Assert.False(Hub.IsGuideState);
    }

    [Fact]
    public void APageWhoseGiftIsGoodsPaysThem()
    {
        // The row is changed before the manager is made, so the manager can't have read the old
        // gift. "2|30" then pays 30 diamonds and counts no model.
        LocalModelManager.Instance.ClimbTowerConfig_ActivityDatas.GetAllBeans()[0].GetReward = "2|30";
        var album = new ClimbTowerLostPiecesActivityManager();
        album.GetStairDataByIndex(0)!.Finish();
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Assert.True(album.TakeGift());
        Settle();
        Assert.Equal((diamonds + 30, 0), (Player.GetGoods(GoodsType.Diamond), album.GetCurrModeNumber()));
    }

    [Fact]
    public void AGiftWhoseModelThePlayerHasCountsNoModel()
    {
        foreach (var isOwned in new[] { true, false })
        {
            var album = new ClimbTowerLostPiecesActivityManager();
            var before = album.GetCurrModeNumber();
            album.GetStairDataByIndex(0)!.Finish();
            // Set after the page is finished but before the gift is taken, as the taking decides
            // whether the model is new. If it is owned, the count stays; otherwise it grows by
            // one.
            Player.SetUnlockState((PuzzleName)465, isOwned);
            Assert.True(album.TakeGift());
            Assert.Equal((true, before + (isOwned ? 0 : 1)), (Player.GetIsUnlocked((PuzzleName)465), album.GetCurrModeNumber()));
            // The store outlasts the manager, so the key goes back to 0 before the next round
            // makes a new one.
            UserDataManager.Instance.SetInt("ShowNextButtonClimbTowerDateKey_1", 0);
        }
    }

    [Fact]
    public void LockedPhotosOpenForAVideoSeenToItsEndOrForVipPlayers()
    {
        OpenAlbum();
        var photos = Panel<LostPiecesPanel>(GameState.OverallActivtyBar);
        Lost.SetBattleLevelIsVideoInFree(Lost.StairDatas[0].Levels[0].Id);
        // Makes the open page draw its signs again after the change made behind its back.
        PlayerDataManager.DataRefreshed.Raise();
        Assert.Equal((true, false), Signs());
        Click("ActivityPuzzle2");
        // A video that is broken off opens nothing, and the photo still asks for one.
        // ActivityPuzzle2 belongs to Levels[1], as the list counts from zero.
        Game.Hand.WatchVideo(toItsEnd: false);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
        Assert.True(Lost.IsStairBattleLevelVideoIn(Lost.StairDatas[0].Levels[1].Id));

        VipDataManager.Instance.BuyMonthCardSuccess();
        Settle();
        Assert.Equal((false, true), Signs());
        // For a VIP player the same click opens the jigsaw at once, with no video in between.
        Click("ActivityPuzzle2");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));

        (bool Video, bool Vip) Signs() => (photos.ActivityPuzzle2.AdImg.ActiveSelf, photos.ActivityPuzzle2.VipImgObj.ActiveSelf);
    }

    [Fact]
    public void TheLastModelIsTradedForExactlyItsPiecesAndFinishesTheEvent()
    {
        var tasks = DailyTaskDataModule.Instance;
        OpenPuzzleModels();
        var last = Models.ActivityDatasList[0];
        // All models but the first in the list are unlocked, so this one trade completes the
        // event.
        foreach (var trade in Models.ActivityDatasList.Skip(1)) Player.SetUnlockState(trade.BattleLevels, true);
        // The task has to exist before the trade, since its progress is read afterwards. Finishing
        // this event counts for the activity type given here.
        tasks.OnRefreshData([new()
        {
            Id = 1,
            TypeID = (int)DailyTaskType.CompleteActivity,
            TypeParameter = $"{(int)DailyTaskActivityType.ClimbTowerLostPiecesActivity}",
        }]);
        // One piece too few is refused. One more makes the trade possible, and none may be left
        // over.
        Models.ChangeItemPiecesCount(last.ExchangeCount - 1, true);
        Click("ExchangeBtn");
        var model = $"{last.BattleLevels}";
        Game.Hand.Click(model);
        Settle();
        Assert.Contains(Texts.Get(TextId.PiecesShort), DialogText);
        Click("CancelBtnObj");

        Models.ChangeItemPiecesCount(1, true);
        Click(model, "YesBtnObj");
        Assert.Equal((true, 0), (Player.GetIsUnlocked(last.BattleLevels), Models.CurrentHadItemPiecesCount));
        Assert.Equal(1, tasks.GetTaskData(1)!.GetProgress());
    }

    [Fact]
    public void AMailWithPiecesShowsOnTheOpenPage()
    {
        OpenPuzzleModels();
        var key = $"LasVegasCurrentItemPiecesDataKey_{Models.ActivityId}";
        // The store and the manager are both told, and the open page must show the new number
        // without being opened again.
        UserDataManager.Instance.SetInt(key, 50);
        Models.AddData(key, "50");
        Assert.Equal("50", Game.App.World.FindComponent<PuzzleModelPanel>()!.ExchangeBtnCount.Text);
    }

    /// <param name="days">The full days until the end.</param>
    [Theory]
    [InlineData(14, false)]
    [InlineData(13, true)]
    public void ThePackThatSpeedsThingsUpIsSoldInTheLastTwoWeeks(int days, bool isSold)
    {
        OpenPuzzleModels();
        // The extra hour keeps the number of full days steady while the test runs: 14 days are
        // still too many, 13 are few enough.
        Models.GetActivityOpenStateData()!.endTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(days).AddHours(1));
        Models.ItemChanged.Raise(ItemType.Pieces);
        Assert.Equal(isSold, Game.App.World.FindComponent<PuzzleModelPanel>()!.SpeedUpPackageBtn.ActiveSelf);
        // The end of the event takes the pack away even when the days alone would allow it.
        Models.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.False(Models.IsShowSpeedUpPackage());
    }

    /// <param name="dollars">What the player has paid so far.</param>
    /// <param name="pack">The diamonds of the pack that is offered.</param>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(7, 210)]
    public void WhoHasPaidBeforeIsOfferedMoreDiamonds(int dollars, int pack)
    {
        // Reports one small purchase for each dollar.
        for (var paid = 0; paid < dollars; paid++) PlayerPurchaseData.Instance.ReportPurchaseInfo(ProductOrderID.ProductDiamonds1);
        OpenPuzzleModels();
        Own(GoodsType.Diamond, 0);
        // Uses up the three tickets. With no diamonds either, the buy button has to offer a pack.
        Models.ChangeTicketCount(-3, true);
        Ui.ShowUI(Models.Rules.DiamondEntry, UIGroup.SECOND);
        Settle();
        Click("BuyBtn");
        Assert.Contains(Ui.GetObjByGameState(GameState.BuyDiamondDialog)!.GetAllBelow<Text>(), text => text.Text.Contains($"{pack}"));
        Click("BuyDiamondDialog/Confirm", "ConfirmBtn", "YesBtnObj");
        // The player had none, so the balance is exactly the pack.
        Assert.Equal(pack, Player.GetGoods(GoodsType.Diamond));

        // The way to skip a jigsaw offers the same, and asks again with the new diamonds.
        Own(GoodsType.Diamond, 0);
        Models.Enter(EntryPuzzleType.TicketEntryPuzzle);
        Settle(2);
        // The first YesBtnObj agrees to the skip and leads to the shop; the last one answers the
        // question when it returns. The pack is the same size as before, even though the player
        // has just bought one. At a price of 15, a pack of 60 leaves 45.
        Click("SkipButton", "YesBtnObj", "CommonBuyPanel/BuyBtn", "ConfirmBtn", "YesBtnObj");
        Assert.Equal(pack - JigsawPuzzleManager.SkipLevelNeedCrystal, Player.GetGoods(GoodsType.Diamond));
    }

    /// <summary>
    /// The click at the end closes the dialog, so that the next call can't find its text there.
    /// </summary>
    private void Expect(int reason, Action act)
    {
        act();
        Settle();
        Assert.Contains(Texts.Get(reason), DialogText);
        Click("YesBtnObj");
    }

    private void OpenAlbum()
    {
        // The guide's test leaves this out and is met by the guide; here the page has to open
        // without it.
        Lost.RecordParticipation();
        OpenTab(ActivityOpenStateType.LostPieces, OverallActivityType.LostPieces);
    }

    private void OpenPuzzleModels()
    {
        Player.FinishLevelNum = 20;
        OpenTab(ActivityOpenStateType.PuzzleModel, OverallActivityType.PuzzleModel);
    }

    private void OpenTab(ActivityOpenStateType type, OverallActivityType tab)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Run(type);
        // Both managers get their tickets before the tab opens, whichever event is shown.
        Lost.FreshTicketByDate();
        Models.FreshTicketByDate();
        Open(tab);
    }
}
