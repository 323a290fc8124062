/*
 * Checks the gifts for money spent, from the purchase to the unlocked model. Tests buy through the
 * payment sheet of StoreTest, then compare three views of the result: the CumulateRechargeManager,
 * the panels on screen and the server's replies. The pop-up tests skip the purchase and set the
 * number of finished levels and the stored PoppedUpKey directly, as these decide together with the
 * owned models whether a greeting comes.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>The models that a player gets after spending enough money in a round.</summary>
public sealed class TopUpGiftTests : StoreTest
{
    [Fact]
    public void ATopUpTierIsClaimedOnceAfterItsAmount()
    {
        // The same request is sent at both ends of the test. It is refused first because the
        // amount isn't reached, and at last because the panel has already claimed the tier.
        var first = new CumulateRechargeReqGetReward(1, CumulateRechargeManager.ActivityId);
        Assert.NotEqual(0, CodeOf(NetMessageId.CUML_RECHARGE_GET_TASK_REWARD, first));
        Buy(PayProductEnum.Diamond_380);
        Game.App.Run(6);
        // The panel may have opened by itself in the 6 seconds after the purchase, so it is opened
        // here only if it hasn't.
        if (!Ui.IsOpenPanel(GameState.CumulateRechargePanel)) Game.Open(GameState.CumulateRechargePanel);
        Settle();
        // Choosing Tier2 and going back to Tier1 shows that the claim goes to the tier chosen
        // last.
        Click("Tier2");
        Click("Tier1");
        Click("GetRewardBtn");

        var tiers = CumulateRechargeManager.Instance.GetModelDataList();
        Assert.Equal([true, false], tiers.Select(tier => Player.GetIsUnlocked(tier.LevelId)));
        var cards = Game.App.World.FindComponents<RechargeExchangePuzzleItem>();
        // Each card shows one of its three marks: the first is claimed, the second still locked.
        Assert.Equal(
            [(true, false, false), (false, false, true)],
            cards.Select(card => (card.Claimed.ActiveSelf, card.Claimable.ActiveSelf, card.Lock.ActiveSelf)));
        var total = Game.App.World.FindComponent<RechargeLevelExchange>()!.TotalText.Text;
        Assert.EndsWith(" $5.00", total, StringComparison.Ordinal);
        var kit = Panel<RechargeRewardKitPanel>(GameState.CumulateRechargeRewardKitPanel);
        Assert.EndsWith(" 1/2", kit.SliderText.Text, StringComparison.Ordinal);
        Assert.NotEqual(0, CodeOf(NetMessageId.CUML_RECHARGE_GET_TASK_REWARD, first));
    }

    [Fact]
    public void TheTopUpGiftsSayWhenTheyAreOverAndClose()
    {
        OverallActivityManager.Instance.SetActivityLocalOpenState(
            ActivityOpenStateType.CumulateRecharge, CumulateRechargeManager.ActivityId, (int)ActivityOpenStateEnum.Ended);
        Ui.ShowUI(GameState.CumulateRechargePanel, UIGroup.SECOND);
        Settle();
        Assert.Equal(Texts.Get(TextId.ActivityEnded), DialogText);
        Click(Yes);
        Assert.False(Ui.IsOpenPanel(GameState.CumulateRechargePanel));
    }

    [Fact]
    public void TheGiftsForTopUpsGreetAnExperiencedPlayerOnce()
    {
        UserDataManager.Instance.SetBoolean(CumulateRechargeManager.PoppedUpKey, false, KeyStore.Account);
        // A tuple is evaluated from left to right, so the calls build on each other: 20 models are
        // too few, 21 bring the greeting, and 22 come after it and bring none.
        Assert.Equal((false, true, false), (Greets(models: 20), Greets(models: 21), Greets(models: 22)));

        bool Greets(int models)
        {
            Player.FinishLevelNum = models;
            var greets = CumulateRechargeManager.Instance.TryShowPopUp();
            Assert.Equal(greets, Ui.IsOpenPanel(GameState.CumulateRechargePanel));
            // Closed again, or the next call would find the panel open without a greeting of its
            // own.
            if (greets) Ui.HideUI(GameState.CumulateRechargePanel);
            return greets;
        }
    }

    [Fact]
    public void WhoHasAllGiftsForTopUpsHearsNoMoreOfThem()
    {
        // 21 models and a cleared flag bring the greeting in the test above, so only the owned
        // models can hold it back here.
        Player.FinishLevelNum = 21;
        UserDataManager.Instance.SetBoolean(CumulateRechargeManager.PoppedUpKey, false, KeyStore.Account);
        var gifts = CumulateRechargeManager.Instance;
        gifts.GetModelDataList().ForEach(tier => gifts.OnUnlockModel(tier.LevelId));
        Assert.Equal((false, false), (gifts.TryShowPopUp(), gifts.CanShowIconRedPoint()));
    }

    [Fact]
    public void ANewTopUpRoundCountsFromZeroAndKeepsTheTiersThatWereReached()
    {
        Buy(PayProductEnum.Diamond_1500);
        Game.Restart(TimeSpan.FromDays(90));
        Assert.Equal(0, CumulateRechargeManager.Instance.GetTotalRechargeCentsNumber());

        Buy(PayProductEnum.Diamond_210);
        var tiers = Ask<CumulateRechargeGlobalData>(NetMessageId.CUML_RECHARGE_GLOBLE_CONFIG, new CumulateRechargeQueryReqData(1));
        // The progress of 300 is the new purchase alone, as the total was 0 before it. The first
        // tier is claimable from the round before, while the second stays unreached at the same
        // progress.
        Assert.Equal(
            [(CumulateRechargeTaskMsgData.Claimable, 300), (CumulateRechargeTaskMsgData.Unreached, 300)],
            tiers.Data!.rechargeTaskMap.Select(tier => (tier.status, tier.progress)));
    }
}
