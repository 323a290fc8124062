/*
 * Sets up states of the workshop by hand and checks what its tab, its dot and its kits make of
 * them. Tests write to Workshop.Data or the event's open state, raise Changed where the open tab
 * has to follow, and then read the buttons or ask the manager itself. The open tab and the
 * manager's answers rest on the same data, so that data has to be in place before a click or a
 * check.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Whom the workshop lets into a round, what it offers beside, and how it follows its kit.</summary>
public sealed class WorkShopStateTests : WorkShopTest
{
    [Fact]
    public void ABarredPlayerIsToldAndKeepsTheTicket()
    {
        Open();
        var tickets = Workshop.FreeTickets;
        // Set only after the tab is open, so the check has to be made at the click on FreeBtn.
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        Click("FreeBtn");
        Assert.Contains(Texts.Get(TextId.ActivityBarred), DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, tickets), (Ui.IsOpenPanel(GameState.OverallActivtyBar), Workshop.FreeTickets));
    }

    [Fact]
    public void ADoubleTapUsesOneTicket()
    {
        Open();
        var tickets = Workshop.FreeTickets;
        // The second tap comes before the round has opened, and it must not pay again.
        ClickTwice("FreeBtn");
        Assert.Equal(tickets - 1, Workshop.FreeTickets);
    }

    [Fact]
    public void OnlyItsOwnVideoBeginsARound()
    {
        // This channel offers videos, so a rewarded video could begin a round at all.
        KitSettings.Channel = "cnArm";
        Open();
        (Workshop.Data!.freeTimes, Workshop.Data.adOrVipTimes) = (0, 2);
        // The reward belongs to another feature. The workshop hears of it too, but must neither
        // start a round nor count one of its two plays.
        AdsMgr.Instance.VideoRewarded.Raise(WatchVideoRewardType.GachaOne);
        Settle(2);
        Assert.Equal((true, 2), (Ui.IsOpenPanel(GameState.OverallActivtyBar), Workshop.PlaysLeft));
    }

    [Fact]
    public void ARoundThatTheServerHasEndedLeadsHome()
    {
        Open();
        // The line refuses only this click and is repaired right after it, so the way home is not
        // disturbed.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.WORKSHOP_ACTIVITY_ERROR, Fault = LineFault.Refusal }) Click("FreeBtn");
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void ItsDotShowsTicketsAndModelsThatCanBeTradedFor()
    {
        Open();
        Assert.True(Workshop.IsShowRedPoint());
        (Workshop.Data!.freeTimes, Workshop.Data.adOrVipTimes) = (0, 0);
        // Without a ticket or play and without a model to trade for, nothing is left for the dot
        // to point at.
        Assert.Equal((false, false), (Workshop.IsShowRedPoint(), Workshop.IsPrizeWaiting));
        var models = Workshop.Data.workShopLevel;
        // The entry is replaced by a changed copy, so a single tradable model is enough to bring
        // the dot back.
        models[0] = models[0] with { isExchange = WorkShopModelExchangeStatus.CanExchange };
        Assert.Equal((true, true), (Workshop.IsShowRedPoint(), Workshop.IsPrizeWaiting));
        Workshop.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        // The model can still be traded for, but an ended event shows no dot.
        Assert.False(Workshop.IsShowRedPoint());
    }

    [Fact]
    public void WhoHasAllItsModelsNeedsNoGuide()
    {
        // The guide counts as not done yet, so only the owned models can keep it from opening.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.WorkShop, false);
        foreach (var model in Workshop.Models) Player.SetUnlockState((PuzzleName)model.levelId, true);
        Hub.OpenOverallActivityUI(OverallActivityType.WorkShop);
        Settle(2);
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.GuideForcePanel), Game.Hand.Sight.CanTouch("SeeDetailsBtn")));
    }

    [Fact]
    public void AModelThatIsTradedForTwiceIsHandedOverOnce()
    {
        Own(GoodsType.WorkShopLeaf, 50);
        Own(GoodsType.WorkShopSun, 50);
        Own(GoodsType.WorkShopFlower, 50);
        Open();
        var handedOver = 0;
        Workshop.ModelUnlocked.Add(_ => handedOver++);
        // Both requests go out before any wait, so the second is made before the first has been
        // settled.
        for (var turn = 0; turn < 2; turn++) Workshop.RequestExchangeModel((PuzzleName)Workshop.Models[0].levelId, 0, _ => { });
        Settle();
        Assert.Equal((1, true), (handedOver, Workshop.IsOwned(Workshop.Models[0])));
    }

    [Fact]
    public void OnlyItsPresentKitRunsAndIsCountedDown()
    {
        // Several rows may name the same kit, so each is checked once.
        var kits = LocalModelManager.Instance.WorkShopConfig_WorkShopActivityItem.GetAllBeans().Select(row => (Kit)row.KitId).Distinct();
        foreach (var kit in kits)
        {
            var isPresent = (int)kit == Workshop.GetLevelKitId();
            // Of the kits in the table, the one of the present level runs and each other one
            // counts as ended.
            Assert.Equal(new KitRun(isPresent, !isPresent), Workshop.RunOf(kit));
            Assert.Equal(isPresent, Workshop.LeftTimeOfKit(kit) > TimeSpan.Zero);
            Assert.False(Workshop.IsKitFinished(kit));
            // A kit is finished once all its levels are unlocked, whether it is the present one or
            // not.
            foreach (var level in Player.LevelsOf(kit)) Player.SetUnlockState(level, true);
            Assert.True(Workshop.IsKitFinished(kit));
        }

        var other = Kit.IncaTerraces;
        Assert.Equal((false, true), (Workshop.IsKitActivated(other), Workshop.IsKitEnded(other)));
        // This kit has no time left and counts as finished without any of its levels being
        // unlocked here.
        Assert.Equal((TimeSpan.Zero, true), (Workshop.LeftTimeOfKit(other), Workshop.IsKitFinished(other)));
    }

    [Theory]
    [InlineData(Kit.Stein, InterstitialScene.WorkshopGameFinished)]
    [InlineData(Kit.Prague, InterstitialScene.WorkshopGameFinished_Prague)]
    [InlineData(Kit.LionForest, InterstitialScene.WorkshopGameFinished_Lion)]
    [InlineData(Kit.UniversitySquare, InterstitialScene.WorkshopGameFinished_Common)]
    public void TheAdAfterARoundBelongsToItsKit(Kit kit, InterstitialScene scene)
    {
        // The kit is changed in the event's own data, from which the scene is chosen. Three kits
        // have a scene of their own, and UniversitySquare gets the common one.
        Workshop.GetActivityOpenStateData()!.kitId = (int)kit;
        Assert.Equal(scene, Workshop.GetInterstitialScene());
    }

    [Fact]
    public void BoughtTicketsBringHarderRoundsUpToTheHardest()
    {
        Open();
        var hardest = LocalModelManager.Instance.Couplecard_Group.GetAllBeans().Max(group => group.Id);
        // The first bought ticket leads to group 10 and the second to 11. Far more tickets than
        // there are groups, such as 500, stay at the highest Id.
        foreach (var (bought, group) in new[] { (1, 10), (2, 11), (500, hardest) })
        {
            (Workshop.Data!.ticketsSum, Workshop.Data.surplusTicketsSum) = (bought, 0);
            // The bought tickets are those for sale less those left, so with none left the whole
            // sum counts as bought.
            Assert.Equal(group, Workshop.GetNextGroup());
        }
    }

    /// <param name="tickets">The free tickets that are left.</param>
    /// <param name="plays">The rounds for a video, or for VIP players.</param>
    /// <param name="sales">The tickets that are sold for diamonds.</param>
    [Theory]
    [InlineData(1, 1, 1, false, "FreeBtn")]
    [InlineData(0, 1, 1, false, "VideoBtns")]
    [InlineData(0, 1, 1, true, "VipBtn")]
    [InlineData(0, 0, 1, true, "DiamondBtn")]
    [InlineData(0, 0, 0, false, "TomorrowBtn")]
    public void ThereIsOneWayIntoARound(int tickets, int plays, int sales, bool isVip, string way)
    {
        KitSettings.Channel = "cnArm";
        if (isVip) VipDataManager.Instance.BuyMonthCardSuccess();
        Open();
        (Workshop.Data!.freeTimes, Workshop.Data.adOrVipTimes, Workshop.Data.surplusTicketsSum) = (tickets, plays, sales);
        // The numbers were written past the manager, so the tab has to be told to choose its
        // button again.
        Workshop.Changed.Raise();
        var start = Panel<WorkShopStart>(GameState.OverallActivtyBar);
        SceneObject[] ways = [start.FreeBtn, start.VideoBtns, start.VipBtn, start.DiamondBtn, start.TomorrowBtn];
        // Exactly one button may show, in the order free ticket, video or VIP, diamonds, tomorrow.
        // VIP players get VipBtn in place of the video, but with no plays left they pay in
        // diamonds too.
        Assert.Equal([way], ways.Where(button => button.ActiveSelf).Select(button => button.Name));
    }

    /// <param name="days">The full days until the end.</param>
    [Theory]
    [InlineData(14, false)]
    [InlineData(13, true)]
    public void ItsPackIsSoldInTheLastTwoWeeks(int days, bool isSold)
    {
        Open();
        // The extra hour keeps the count of full days steady while the test runs. With 13 days and
        // an hour left the pack is sold, with 14 days and an hour it is not yet.
        Workshop.GetActivityOpenStateData()!.endTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(days).AddHours(1));
        Workshop.Changed.Raise();
        Assert.Equal(isSold, Panel<WorkShopOffers>(GameState.OverallActivtyBar).PackBtn.ActiveSelf);
    }

    [Fact]
    public void ItsRulesTellOfVideosWhereThereAreSome()
    {
        var rounds = Texts.Get(TextId.WorkshopRuleRounds);
        Assert.DoesNotContain(rounds, Workshop.Rules);
        KitSettings.Channel = "cnArm";
        // The same property is read again after the change of channel, so the rules have to be put
        // together at each reading.
        Assert.Contains(rounds, Workshop.Rules);
    }
}
