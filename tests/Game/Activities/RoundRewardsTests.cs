/*
 * Checks that rewards left unclaimed at an event's end reach the player in windows at home. The
 * tests earn something in a running round, skip to an hour past its end and ask the hub for the
 * activities' states, which brings the news of the rewards. Going home then opens the windows, and
 * TitlesInMyWorld closes them one by one. The constructor must call Hub.Init first, since it
 * brings back the window that these tests look at.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Events that pay at their end what the player has reached and not claimed.</summary>
public sealed class RoundRewardsTests : ActivityTest
{
    /// <summary>Offers the window again, which the other tests of activities do without.</summary>
    public RoundRewardsTests() => Hub.Init();

    [Theory]
    [InlineData(ActivityOpenStateType.Tower, GoodsType.Tower_Token, 200, TextId.SkyTower)]
    [InlineData(ActivityOpenStateType.LimitedCollect, GoodsType.LimitedCollect_Token, 500, TextId.TravelCollection)]
    [InlineData(ActivityOpenStateType.SevenSign, GoodsType.SevenSignToken, 200, TextId.SevenDaysGifts)]
    [InlineData(ActivityOpenStateType.PetHomeBattle, GoodsType.PetHomeBattleToken, 500, TextId.HomeSeason)]
    [InlineData(ActivityOpenStateType.Festival, GoodsType.Diamond, -400, TextId.LanternFestival)]
    public void RewardsOfAnEndedEventAreShownOnceInMyWorld(ActivityOpenStateType type, GoodsType goods, int change, int name)
    {
        // A round that is already running is kept; only otherwise is a new one started.
        if (Hub.GetActivityOpenStateData(type) is not { openState: (int)ActivityOpenStateEnum.Started }) StartRound(type);
        Player.AddGoods(goods, Math.Abs(change));
        // A negative change stands for spending: for -400 the player gets 400 and pays 400, so the
        // balance is as before but the spending counts.
        if (change < 0) Player.CostGoods(goods, -change);
        Settle();
        SkipTo(Deadline.AtTimestamp(Hub.GetActivityOpenStateData(type)!.endTime).End.AddHours(1));
        Hub.RequestActivityOpenStateData(false);
        Settle();

        // Exactly one window must carry the event's name; windows of other events may come with
        // it.
        Assert.Single(TitlesInMyWorld(), Texts.Get(name));
        // Asking again must bring nothing, as the rewards were already shown.
        Hub.RequestActivityOpenStateData(false);
        Settle();
        Assert.Empty(TitlesInMyWorld());
    }

    /// <param name="missing">The models that the player lacks for the entrance.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void NobodyHearsOfAFestivalWithoutHavingItsEntrance(int missing, bool isTold)
    {
        StartRound(ActivityOpenStateType.Festival);
        Player.AddGoods(GoodsType.Diamond, 400);
        Player.CostGoods(GoodsType.Diamond, 400);
        // Set after the diamonds are spent, so both rows have earned the same and differ only in
        // the entrance: one model short, or exactly enough.
        Player.FinishLevelNum = FestivalEntrance.Models - missing;
        Settle();
        SkipTo(Deadline.AtTimestamp(Hub.GetActivityOpenStateData(ActivityOpenStateType.Festival)!.endTime).End.AddHours(1));
        Hub.RequestActivityOpenStateData(false);
        Settle();

        Assert.Equal(isTold, TitlesInMyWorld().Contains(Texts.Get(TextId.LanternFestival)));
    }

    [Fact]
    public void WhatALostReplyHasToldIsToldAgain()
    {
        if (Hub.GetActivityOpenStateData(ActivityOpenStateType.LimitedCollect) is not { openState: (int)ActivityOpenStateEnum.Started })
            StartRound(ActivityOpenStateType.LimitedCollect);
        Player.AddGoods(GoodsType.LimitedCollect_Token, 800);
        Settle();
        // The reply to the next request for the states gets lost, though the server has answered
        // it.
        NetWorkManager.Instance.LostReplyId = NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG;
        SkipTo(Deadline.AtTimestamp(Hub.GetActivityOpenStateData(ActivityOpenStateType.LimitedCollect)!.endTime).End.AddHours(1));
        // The number is back to 0 once a reply was dropped, which proves that the loss happened
        // during the skip.
        Assert.Equal(0, NetWorkManager.Instance.LostReplyId);
        // This second request must bring the rewards that the lost reply had told.
        Hub.RequestActivityOpenStateData(false);
        Settle();

        ActivityDialogs.GoHome();
        Settle(1);
        var cells = Panel<CommonRewardInfoPanel>(GameState.CommonRewardInfoPanel).Owner.GetAllBelow<CommonRewardInfoItem>();
        // Single also rules out that the repeated news shows the same reward twice.
        Assert.Single(cells, cell => cell.RewardNumText.Text.EndsWith(Texts.Get(TextId.KitCharacterLevel, 3), StringComparison.Ordinal));
    }

    /// <summary>Opens my world, closes the reward windows that come one after another, and answers their titles.</summary>
    private List<string> TitlesInMyWorld()
    {
        List<string> titles = [];
        ActivityDialogs.GoHome();
        Settle(1);
        // Each click on the shade closes one window and may bring the next. The loop ends when
        // none is open, so a window that did not close would keep it running.
        while (Ui.GetObjByGameState(GameState.CommonRewardInfoPanel)?.Get<CommonRewardInfoPanel>() is { } window)
        {
            // A window without any reward in it would be a mistake even if its title were right.
            Assert.NotEmpty(window.Owner.GetAllBelow<CommonRewardInfoItem>());
            titles.Add(window.TitleText.Text);
            Click("CommonRewardInfoPanel/Shade");
        }

        return titles;
    }
}
