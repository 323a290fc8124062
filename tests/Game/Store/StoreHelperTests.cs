/*
 * Buys tips and extra time on the store screen with exactly the diamonds needed, then tries again
 * with none and expects to land on the diamond tab.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Store;

/// <summary>Tips and extra time, which the store sells for diamonds.</summary>
public sealed class StoreHelperTests : StoreTest
{
    [Theory]
    [InlineData("Exchange4", GoodsType.Tip, 2, 29)]
    [InlineData("Exchange7", GoodsType.Delay, 25, 200)]
    public void AHelperCostsItsPriceToTheLastDiamondAndThenLeadsToMore(string card, GoodsType helper, int count, int price)
    {
        // Exactly the price is set, so the first order must pass at the boundary and the second
        // has nothing to pay with.
        Purse.Set(GoodsType.Diamond, price);
        var owned = Owned(helper);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        ScrollTo(card);
        Click($"{card}/BuyBtn");
        Assert.Equal(Texts.Get(TextId.StoreSpendDiamonds, price, count, OfferUi.NameOf(helper)), DialogText);
        Click(Yes);
        Assert.Equal((0, owned + count), (OnServer(GoodsType.Diamond), OnServer(helper)));
        Assert.Equal(Texts.Get(TextId.PurchaseReady), DialogText);
        // Closes the message about the purchase, which would otherwise cover the card.
        Click(Yes);
        Click($"{card}/BuyBtn");
        Click(Yes);
        Assert.Equal(TabType.Diamond, Panel<StorePanel>(GameState.StorePanel).CurrentTab);
    }
}
