/*
 * Covers two sign-in events: the anniversary's doors, which can be opened later all at once, and
 * the gifts for a returning player, one a day for seven days. The second event is closed until
 * PlayerReturned is raised. Both are driven by moving the game's clock, and the managers are asked
 * directly where a touch could not make a second claim.
 */
using Brenvale.Game.Activities.SignIn;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class SignInTests : ActivityTest
{
    [Fact]
    public void MissedDoorsOpenTogetherAndOneDialogShowsTheirGifts()
    {
        StartRound(ActivityOpenStateType.AnniversarySign);
        // Two days later three doors are due, today's included: three gifts, which bring 300 coins
        // together.
        SkipTo(TimeManager.Now.AddDays(2));
        Click("AnniversarySignEnter");
        var coins = Player.GetGoods(GoodsType.Coin);

        Click("RewardBtn");

        Assert.Equal(3, Panel<AnniversaryRewardGoodsDialog>(GameState.AnniversaryRewardGoodsDialog)
            .Owner.GetAllBelow<AnniversaryRewardItemController>().Count(item => item.Owner.ActiveSelf));
        Assert.Equal(coins + 300, Player.GetGoods(GoodsType.Coin));
        Click("OkBtn");
        Assert.False(Panel<AnniversarySignDialog>(GameState.AnniversarySignDialog).RewardBtn.Interactable);
        Assert.False(AnniversarySignManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void AReturningPlayerTakesOneGiftADay()
    {
        Assert.False(SignManager.Instance.IsOpen);
        Player.PlayerReturned.Raise(true);
        Settle();
        var coins = Player.GetGoods(GoodsType.Coin);
        for (var day = 1; day <= 7; day++)
        {
            // Other entrances come and go by the day.
            if (!Game.Hand.Sight.CanTouch("SignEnter")) Click("Room/MoreBtn");
            Click("SignEnter", "RewardBtn");
            // The callback fails the test, so a second claim on the same day must end without
            // calling it.
            SignManager.Instance.Claim(_ => Assert.Fail("A second gift on one day."));
            Settle();
            Assert.Equal(day, SignManager.Instance.SignNum);
            Click("OkBtn", "CloseBtn");
            SkipTo(TimeManager.Now.AddDays(1));
        }

        Assert.Equal(coins + 8600, Player.GetGoods(GoodsType.Coin));
        Assert.False(SignManager.Instance.IsOpen);
    }

    [Fact]
    public void AClockThatIsSetBackOverMidnightBringsNoSecondGift()
    {
        Player.PlayerReturned.Raise(true);
        SkipTo(TimeManager.Now.Date.AddDays(1).AddMinutes(30));
        var coins = Player.GetGoods(GoodsType.Coin);
        var gifts = 0;
        // Both claims are made before anything settles, so the second meets the first still under
        // way. Just one may succeed.
        for (var tap = 0; tap < 2; tap++) SignManager.Instance.Claim(_ => gifts++);
        Settle();
        Assert.Equal((1, true), (gifts, Player.GetGoods(GoodsType.Coin) > coins));
        Assert.Equal((1, true, false), (SignManager.Instance.SignNum, SignManager.Instance.IsOpen, SignManager.Instance.CanClaim));
        // The clock goes from 00:30 back to 23:30 of the day before, where the event counts as
        // closed. The 25 hours then lead to 00:30 on the day after the claim, when the next gift
        // is due.
        TimeManager.Skip(TimeSpan.FromHours(-1));
        Assert.Equal((false, false), (SignManager.Instance.IsOpen, SignManager.Instance.CanClaim));
        TimeManager.Skip(TimeSpan.FromHours(25));
        Assert.True(SignManager.Instance.CanClaim);
    }
}
