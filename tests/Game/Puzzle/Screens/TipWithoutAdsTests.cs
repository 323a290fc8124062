/*
 * Checks that diamonds pay for a tip when ads are switched off, which the callback handed to the
 * base constructor does. Each test opens the level itself, then answers the purchase dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Tips on a release channel that has no ads.</summary>
public sealed class TipWithoutAdsTests() : LevelScreenTest(app => app.Get<DesktopKits>().HasAds = false)
{
    [Theory]
    [InlineData(15, true)]
    [InlineData(14, false)]
    public void ATipCostsDiamonds(int diamonds, bool isSold)
    {
        Open(PuzzleName.RamenShop);
        Own(GoodsType.Tip, 0);
        Own(GoodsType.Diamond, diamonds);
        Hand.Click("tipBtn");
        Confirm();
        // The price is 15, so 15 diamonds leave 0. With 14 nothing is spent, and a second dialog
        // needs its own yes.
        if (isSold) App.RunUntil(() => Play.Scene!.TipPiece != null);
        else Confirm();

        Assert.Equal((isSold ? 0 : diamonds, true), (Player.GetGoods(GoodsType.Diamond), Panel.Clock.IsTicking));
        Level.Wait(6);
        Assert.False(Hand.Sight.CanTouch("helpMeBtn"));
    }

    [Fact]
    public void TheClockGoesOnWhenATipIsDeclined()
    {
        Open(PuzzleName.RamenShop);
        Own(GoodsType.Tip, 0);
        // The second pass shows that the tip button still works after a refusal.
        for (var i = 0; i < 2; i++)
        {
            Hand.Click("tipBtn");
            App.Run(0.4f);
            Assert.False(Panel.Clock.IsTicking);
            Hand.Click("CancelBtnObj");
            Assert.True(Panel.Clock.IsTicking);
        }
    }

    private void Confirm()
    {
        App.Run(0.4f);
        Hand.Click("YesBtnObj");
    }
}
