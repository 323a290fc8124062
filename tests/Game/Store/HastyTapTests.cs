/*
 * Tests taps that arrive while something else is still going on: a request to the server, a
 * purchase not yet finished, or a notice that ends as the store opens.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Store;

/// <summary>Taps that come while a request or a notice is under way.</summary>
public sealed class HastyTapTests : StoreTest
{
    [Fact]
    public void NothingCanBeTouchedWhileTheServerIsAsked()
    {
        Ui.ShowUIWithInputData(GameState.NetLoadingPanel, UIGroup.SECOND, false);
        // The loading panel needs a frame to come up before it can cover the button.
        Game.App.Frames();
        Assert.False(Game.Hand.Sight.CanTouch("ShopEnter"));
    }

    [Fact]
    public void ADoubleTapBuysOnce()
    {
        // Enough for two purchases of 1000, so a second one in the double tap would not fail for
        // want of coins.
        Give(GoodsType.Coin, 2000);
        var coins = Owned(GoodsType.Coin);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        // Tapped through the hand directly, with no Settle after it, so that the next tap falls
        // into the running purchase.
        Game.Hand.Click("ShopItem1/BuyBtn");
        Click("ShopItem1/BuyBtn");
        Assert.Equal(coins - 1000, Owned(GoodsType.Coin));

        // Once the first purchase is over the button must work again.
        Click("ShopItem1/BuyBtn");
        Assert.Equal(coins - 2000, Owned(GoodsType.Coin));
    }

    [Theory]
    [InlineData(GameState.NetLoadingPanel)]
    [InlineData(GameState.ToastPrefab)]
    public void TheStoreDoesNotReturnToANoticeThatHasEnded(GameState notice)
    {
        Ui.ShowUI(notice, UIGroup.SECOND);
        Player.OnGoToShopStore(GoodsType.Coin);
        // The notice ends after the store was opened over it, so the way back must not lead to it.
        Ui.HideUI(notice);
        Settle();

        Click("TopBar/BackBtn");
        Assert.False(Ui.IsShown(notice));
    }
}
