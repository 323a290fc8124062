using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The dialogs that several events share.</summary>
public sealed class EventDialogTests : IDisposable
{
    private const int Price = 800, VipPrice = 640;
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(false, Price, true)]
    [InlineData(false, Price - 1, false)]
    [InlineData(true, VipPrice, true)]
    [InlineData(true, VipPrice - 1, false)]
    public void WhoHasExactlyThePriceCanBuy(bool isVip, int coins, bool isSold)
    {
        if (isVip) VipDataManager.Instance.BuyMonthCardSuccess();
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        var purchases = 0;
        stage.Panels.ShowUIWithInputData(GameState.GraffitiChamberBuyBushPanel, UIGroup.SECOND,
            new PieceOffer(GoodsType.TuYa_Brush, () => (Price, VipPrice), _ => purchases++));
        stage.App.Run(1);
        stage.Hand.Click("GraffitiChamberBuyBushPanel/button");
        Assert.Equal((isSold ? 1 : 0, !isSold), (purchases, stage.Panels.IsOpenPanel(GameState.BuyCoinDialog)));
    }
}
