using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Store;

/// <summary>Tips and extra time, which the store sells for diamonds.</summary>
public sealed class StoreHelperTests : StoreTest
{
    private const string Yes = "CommonDialog/YesBtnObj";

    [Fact]
    public void AWeeklyPackIsStillRefusedTwoDaysLater()
    {
        Buy(PayProductEnum.Charactor_UpStar_Material1);
        Skip(2);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        ScrollTo("Charactor_UpStar_Material1");
        Click("Charactor_UpStar_Material1/BuyBtn");
        Assert.Equal(Texts.Get(TextId.StoreBoughtThisWeek), DialogText);
    }

    [Theory]
    [InlineData("Exchange4", GoodsType.Tip, 2, 29)]
    [InlineData("Exchange7", GoodsType.Delay, 25, 200)]
    public void AHelperIsSoldForExactlyItsPriceAndThenDiamondsAre(string card, GoodsType helper, int count, int price)
    {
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
        Click(Yes);
        Click($"{card}/BuyBtn");
        Click(Yes);
        Assert.Equal(TabType.Diamond, UIManager.Instance.GetObjByGameState(GameState.StorePanel)!.Get<StorePanel>()!.CurrentTab);
    }
}
