/*
 * Tests the lost pieces album: who is kept out, when the guide shows, and what gifts and locked
 * photos do. Most tests open the album through OpenAsKnown or OpenOnSecondDay, which prepare the
 * player and then share Open. The two about the contents of gifts build their own
 * ClimbTowerLostPiecesActivityManager and need no panel. Bars and lost connections are switched on
 * the shared singletons, so their order around each click decides which reason the player reads.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The album of the lost pieces: who may open its jigsaws, and what its pages give.</summary>
public sealed class AlbumTests : ActivityTest
{
    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    [Fact]
    public void WhoCannotPlayIsToldWhyAndKeepsGiftAndKey()
    {
        OpenAsKnown();
        // Solving the page makes its gift ready, so the refusal below is due to the bar and not to
        // an unfinished page.
        Lost.GetStairDataByIndex(0)!.Finish();
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        foreach (var target in new[] { "ActivityPuzzle2", "Gift" }) AssertExplained(TextId.ActivityBarred, () => Click(target));
        AntiCheatingManager.Instance.IsCheatingPlayer = false;
        Assert.False(Lost.IsStairFinishedGift());

        Click("Gift", "LostPiecesGiftPanel/CloseBtn");
        // One key is handed out, and it must survive all three refusals: barred, without network,
        // and after the end.
        Lost.ChangeUpStairKeyCount(1);
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        AssertExplained(TextId.ActivityBarred, () => Click("ActivityChallengeBtn"));
        // The bar is lifted before the network goes, so that only one reason applies at a time.
        AntiCheatingManager.Instance.IsCheatingPlayer = false;
        Game.App.Get<Device>().IsCutOff = true;
        AssertExplained(TextId.NoNetwork, () => Click("ActivityChallengeBtn"));
        Game.App.Get<Device>().IsCutOff = false;
        // Math.Max counts a negative index as 0, so both mean that no climb has begun.
        Assert.Equal((1, 0), (Lost.GetHadKeyCount(), Math.Max(Lost.GetCurrentBattleStairIndex(), 0)));

        Lost.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Click("ActivityChallengeBtn");
        Assert.Equal((true, 1), (Ui.IsOpenPanel(GameState.ToastPrefab), Lost.GetHadKeyCount()));
    }

    [Fact]
    public void OnlyTheGiftOfASolvedPageIsAPrize()
    {
        OpenAsKnown();
        // The dot may already be lit for other reasons, while a prize needs a solved page.
        Assert.Equal((true, false), (Lost.IsShowRedPoint(), Lost.IsPrizeWaiting));
        Lost.GetStairDataByIndex(0)!.Finish();
        Assert.True(Lost.IsPrizeWaiting);
        Lost.TakeGift();
        Assert.False(Lost.IsPrizeWaiting);
    }

    [Fact]
    public void ABarredPlayerIsNotGuided()
    {
        // Must be set before the album opens, since that is when the guide would appear.
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        OpenOnSecondDay();
        Assert.False(Ui.IsOpenPanel(GameState.LostPiecesGuidePanel));
    }

    [Fact]
    public void TheGuideEndsWithItsPage()
    {
        OpenOnSecondDay();
        Click("LostPiecesGuidePanel/StartBtn");
        Assert.True(Hub.IsGuideState);
        // The page is closed without finishing the guide, and the guide state must not outlive it.
        Ui.HideAllUI();
        Settle();
        Assert.False(Hub.IsGuideState);
    }

    [Fact]
    public void APageWhoseGiftIsGoodsPaysThem()
    {
        // The part before the bar is the kind of goods and the part after it the amount: 2|30
        // means 30 diamonds. The row is changed before the manager is built. No model is counted
        // for such a gift.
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
        const PuzzleName Model = PuzzleName.PenaPalaceClockTower;
        // An owned model leaves the count as it was, a new one adds 1. Either way the player has
        // the model in the end.
        foreach (var isOwned in new[] { true, false })
        {
            var album = new ClimbTowerLostPiecesActivityManager();
            var before = album.GetCurrModeNumber();
            album.GetStairDataByIndex(0)!.Finish();
            Player.SetUnlockState(Model, isOwned);
            Assert.True(album.TakeGift());
            Assert.Equal((true, before + (isOwned ? 0 : 1)), (Player.GetIsUnlocked(Model), album.GetCurrModeNumber()));
            // This value lives in UserDataManager, which outlasts the album object, so it is put
            // back to 0 for the next pass.
            UserDataManager.Instance.SetInt("ShowNextButtonClimbTowerDateKey_1", 0);
        }
    }

    [Fact]
    public void LockedPhotosOpenForAVideoSeenToItsEndOrForVipPlayers()
    {
        OpenAsKnown();
        var photos = Panel<LostPiecesPanel>(GameState.OverallActivtyBar);
        // With the first photo opened, the second carries the video sign. DataRefreshed makes the
        // page draw its signs again.
        Lost.SetBattleLevelIsVideoInFree(Lost.StairDatas[0].Levels[0].Id);
        PlayerDataManager.DataRefreshed.Raise();
        Assert.Equal((true, false), Signs());
        Click("ActivityPuzzle2");
        Game.Hand.WatchVideo(toItsEnd: false);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));
        // A video broken off opens nothing, and the photo still asks for one.
        Assert.True(Lost.IsStairBattleLevelVideoIn(Lost.StairDatas[0].Levels[1].Id));

        VipDataManager.Instance.BuyMonthCardSuccess();
        Settle();
        Assert.Equal((false, true), Signs());
        Click("ActivityPuzzle2");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.JigsawPuzzlePanel));

        (bool Video, bool Vip) Signs() => (photos.ActivityPuzzle2.AdImg.ActiveSelf, photos.ActivityPuzzle2.VipImgObj.ActiveSelf);
    }

    /// <summary>On the second day the event begins, with a guide.</summary>
    private void OpenOnSecondDay()
    {
        // The day must be set before Open, as it decides whether the guide appears.
        Player.AfData.Day = 2;
        Open();
    }

    private void OpenAsKnown()
    {
        // A player on record as taking part gets the album without waiting for the second day.
        Lost.RecordParticipation();
        Open();
    }

    /// <summary>
    /// Run comes first so that the hub takes the activity as started whatever the calendar says;
    /// the tickets are then renewed before the page is shown.
    /// </summary>
    private void Open()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Run(ActivityOpenStateType.LostPieces);
        Lost.FreshTicketByDate();
        Open(OverallActivityType.LostPieces);
    }
}
