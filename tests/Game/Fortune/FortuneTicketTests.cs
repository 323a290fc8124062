/*
 * Checks how the fortune tower counts its rides and coupons, who may ride for what, and when the
 * game calls the player back or offers the pack. The base class has started and unlocked the
 * activity before a test begins. A test then sets the counters, either through the manager or
 * straight in the stored keys, moves the clock to another day and reads the result back through
 * the manager. The last tests go through the screens instead and tap buttons.
 */
using Brenvale.Desktop;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>Free rides and coupons of the fortune tower, and the offers of more.</summary>
public sealed class FortuneTicketTests : FortuneTest
{
    [Theory]
    [InlineData("hwglobal", 2)]
    [InlineData("cnArm", 1)]
    public void ANewDayTopsUpTheFreeRidesAndKeepsSavedOnes(string channel, int free)
    {
        KitSettings.Channel = channel;
        // Spending more than there is leaves zero and no debt, so the next day brings the full
        // number again.
        Tower.CostFreeTicket(9);
        StartNextDay();
        Assert.Equal(free, Tower.GetFreeTickets());

        // With the free rides gone, cnArm still has the ride for a video, so no countdown runs
        // there. The other channel can only sell a ride and shows the time until the next free
        // one.
        Tower.CostFreeTicket(free);
        Assert.Equal(channel == "cnArm" ? FortuneTokenType.Video : FortuneTokenType.Buy, Tower.GetCurTokenType());
        Assert.Equal(channel == "cnArm", Tower.GetRecoverFreeTicketCountDown() is null);
        StartNextDay();
        Assert.Equal(free, Tower.GetFreeTickets());

        // The new day fills up to a minimum and adds nothing above it: on hwglobal 2 + 5 = 7 rides
        // stay 7 and do not become 9.
        Tower.AddFreeTicket(5);
        StartNextDay();
        Assert.Equal(free + 5, Tower.GetFreeTickets());
    }

    /// <summary>
    /// The day fills the free rides up to one, and a VIP ride then makes up the second. An evening
    /// with (0, 0) or (1, 0) thus becomes (1, 1), while (2, 0) already holds two rides and gets no
    /// VIP ride.
    /// </summary>
    [Fact]
    public void AMemberBeginsEachDayWithTwoRidesAndWaitsAfterTheSecond()
    {
        KitSettings.Channel = "cnArm";
        VipDataManager.Instance.BuyMonthCardSuccess();
        Tower.ReceiveVipPackage();
        (int Free, int Vip, (int Free, int Vip) NextDay)[] evenings = [(2, 0, (2, 0)), (0, 0, (1, 1)), (0, 1, (1, 1)), (1, 0, (1, 1))];
        foreach (var (free, vip, nextDay) in evenings)
        {
            (FortuneKeys.FreeTickets.Value, FortuneKeys.VipTickets.Value) = (free, vip);
            // The counters are written before the clock moves, because the new day works from what
            // the evening left over.
            SkipTo(TimeManager.Now.AddDays(1));
            Tower.ResetDataFromServer();
            Settle();
            Assert.Equal(nextDay, (Tower.GetFreeTickets(), Tower.GetVipTickets()));
        }

        // The last evening left one ride of each kind. The countdown waits until both are spent,
        // and no video ride stands in its way as it does for others on cnArm.
        Tower.CostFreeTicket(1);
        Assert.Null(Tower.GetRecoverFreeTicketCountDown());
        Tower.CostVipTicket(1);
        Assert.NotNull(Tower.GetRecoverFreeTicketCountDown());
    }

    [Fact]
    public void ANewDayThatBeginsWithoutTheServerTopsUpTheFreeRidesOnceItAnswers()
    {
        Tower.CostFreeTicket(9);
        // The server has to be gone before midnight passes, or the new day would be confirmed at
        // once and the zero below would not be seen.
        Game.App.Get<LocalServer>().Stop();
        SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        Assert.Equal(0, Tower.GetFreeTickets());

        Game.App.Get<LocalServer>().Start();
        Game.Settle(61);
        Assert.Equal(2, Tower.GetFreeTickets());
    }

    [Fact]
    public void AMailGivesFragmentsTicketsAndCouponsOnce()
    {
        // Five fragments are in store beforehand to show that the mail adds to them: 5 + 2 = 7.
        // The entries x_4 and 9_x do not parse and are dropped without spoiling their neighbours.
        Tower.AddStorage(8, 5);
        var tickets = Tower.GetFreeTickets();
        MailGrants.Apply(new()
        {
            ItemRewards =
            [
                new("FortuneRewardStorage_22", "8_2,75_1,x_4,9_x"), new("FortuneTodayFreeTicketCountKey_22", "3"),
                new("FortuneReliveCouponKey_22", "2"),
            ],
        });
        Assert.Equal([new(8, 7), new(75, 1)], Tower.GetRewardStorage());
        Assert.Equal((tickets + 3, 2), (Tower.GetFreeTickets(), Tower.GetReliveCoupon()));
    }

    [Fact]
    public void WhatABundleOfGoodsHoldsForTheTowerIsCountedThere()
    {
        var tickets = Tower.GetFreeTickets();
        GoodsTeams.Grant(GoodsType.FortuneTicket, 2, coinScene: 0);
        GoodsTeams.Grant(GoodsType.FortuneRelive, 3, coinScene: 0);
        GoodsTeams.Grant(GoodsType.FortuneDirect, 4, coinScene: 0);
        Assert.Equal((tickets + 2, 3, 4), (Tower.GetFreeTickets(), Tower.GetReliveCoupon(), Tower.GetDirectCoupon()));
    }

    [Fact]
    public void WhoHadTheVipPerksOfAnEarlierVersionGetsTheirPack()
    {
        FortuneKeys.Guide.Value = 1;
        Tower.ResetDataFromServer();
        Assert.False(Tower.IsGotVipPackage());

        VipDataManager.Instance.BuyMonthCardSuccess();
        FortuneKeys.Guide.Value = 1;
        Tower.ResetDataFromServer();
        Assert.Equal((true, 1, true), (Tower.IsGotVipPackage(), Tower.GetReliveVipChance(), Tower.IsGuideComplete()));

        // The chance is spent first, so a second handover of the pack would show as 1 instead of
        // 0.
        Tower.CostReliveVipChance();
        FortuneKeys.Guide.Value = 1;
        Tower.ResetDataFromServer();
        Assert.Equal(0, Tower.GetReliveVipChance());

        // It comes by itself only once.
        FortuneKeys.HasVipPackage.IsSet = false;
        Tower.ResetDataFromServer();
        Assert.False(Tower.IsGotVipPackage());
    }

    /// <param name="videos">The rides of today that were paid with a video.</param>
    /// <param name="next">What pays the next ride once the member has the pack.</param>
    [Theory]
    [InlineData(0, FortuneTokenType.VipTicket)]
    [InlineData(1, FortuneTokenType.Buy)]
    public void TheRideForAVideoWasTheMembersRideOfTheDayInAnEarlierVersion(int videos, FortuneTokenType next)
    {
        KitSettings.Channel = "cnArm";
        VipDataManager.Instance.BuyMonthCardSuccess();
        // No free ride may be left, as it would be used before the kinds of ride compared here.
        // The pack brings a VIP ride for today only if no video was watched today.
        Tower.CostFreeTicket(9);
        (FortuneKeys.Guide.Value, FortuneKeys.VideosToday.Value) = (1, videos);
        Tower.ResetDataFromServer();
        Assert.Equal((true, next), (Tower.IsGotVipPackage(), Tower.GetCurTokenType()));
    }

    [Theory]
    [InlineData(1, true, false, true)]
    [InlineData(0, true, false, false)]
    [InlineData(0, false, false, true)]
    [InlineData(1, true, true, false)]
    [InlineData(1, false, true, true)]
    public void TheEntranceCallsWhileARideOrASpinIsFree(int tickets, bool wasSpun, bool isOnlyWheelLeft, bool calls)
    {
        FortuneKeys.FreeTickets.Value = tickets;
        // Today's video counts as watched, so only a ticket or the free spin can be the reason for
        // a call.
        FortuneKeys.VideosToday.Value = 1;
        TurnTableKeys.FreeSpins.Value = wasSpun ? 1 : 0;
        if (isOnlyWheelLeft)
        {
            // With the models and both forms unlocked the tower has nothing left to win. A ticket
            // then no longer calls, and only the free spin does.
            foreach (var model in Tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
            Tower.Character!.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        }

        Assert.Equal(calls, Tower.IsShowRedPoint());
    }

    [Theory]
    [InlineData(12, 0, false, 0, true)]
    [InlineData(0, 0, false, 0, false)]
    [InlineData(2, 0, false, 0, false)]
    [InlineData(12, 1, false, 0, false)]
    [InlineData(12, 0, true, 1, false)]
    [InlineData(12, 0, true, 0, true)]
    public void ThePackIsOfferedInTheLastDaysToWhomNoTicketIsLeft(int days, int tickets, bool isMember, int vipTickets, bool isOffered)
    {
        // The clock moves before the counters are written, since a new day tops up the free rides
        // and could overwrite them.
        SkipTo(TimeManager.Now.AddDays(days));
        FortuneKeys.FreeTickets.Value = tickets;
        FortuneKeys.HasVipPackage.IsSet = isMember;
        FortuneKeys.VipTickets.Value = vipTickets;

        Assert.Equal(isOffered, Tower.IsShowSpeedUpPackagePanelByActive());
    }

    [Fact]
    public void TheWayIntoTheTowerTakesOneTicketHoweverOftenItIsTapped()
    {
        Tower.SkipGuide();
        Tower.ChangeKit(0);
        Open(OverallActivityType.Fortune);
        var tickets = Tower.GetFreeTickets();

        // A video that was watched for something else opens nothing here.
        AdsMgr.Instance.VideoRewarded.Raise(WatchVideoRewardType.Fortune_Relive);
        Settle();
        Assert.False(Tower.HasOpenRide);
        ClickTwice("JoinBtnObj");
        Settle(2);
        Assert.Equal((tickets - 1, 1), (Tower.GetFreeTickets(), Tower.GetParticipationTimes()));
    }

    /// <param name="isMember">Whether the player has the month card.</param>
    /// <param name="isClaimed">Whether the member has claimed the pack.</param>
    /// <param name="button">The only button of the dialog.</param>
    [Theory]
    [InlineData(false, false, "BuyBtn")]
    [InlineData(true, false, "HadBuyBtn")]
    [InlineData(true, true, "HadGetBtn")]
    public void TheMembersPackIsSoldThenClaimedAndThenOwned(bool isMember, bool isClaimed, string button)
    {
        // Buying the card does not hand over the pack; claiming it is a step of its own, which
        // gives the dialog its three states.
        if (isMember) VipDataManager.Instance.BuyMonthCardSuccess();
        if (isClaimed) Tower.ReceiveVipPackage();
        Ui.ShowUI(GameState.FortuneVipPanel);
        Settle();
        string[] buttons = ["BuyBtn", "HadBuyBtn", "HadGetBtn"];
        Assert.Equal([button], buttons.Where(name => Game.Hand.Sight.CanTouch($"FortuneVipPanel/{name}")));
    }

    /// <summary>
    /// Goes to one o'clock of the next date, whatever the hour is now, and lets 61 seconds pass so
    /// that the game can take in the new day.
    /// </summary>
    private void StartNextDay()
    {
        SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        Settle(61);
    }
}
