/*
 * Shows how many brushes can be sold, has the manager sell them, and flies the coins that this
 * brought in.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>Turns the brushes that are left after the last model into coins.</summary>
public sealed class GraffitiChamberEndExchangePanel : Component
{
    public Text BrushNumber = null!;

    private static GraffitiChamberManager Room => GraffitiChamberManager.Instance;

    protected override void OnStart()
    {
        // Brushes in gifts that are ready but not yet received count too; without room data they
        // add 0.
        var gifts = Room.Data?.giftData.Where(gift => gift.openGiftState == OpenGiftState.CanReceive).Sum(gift => gift.getBrushReward) ?? 0;
        BrushNumber.Text = Texts.Times(DrawGoods.CountOf(GoodsType.TuYa_Brush) + gifts);
    }

    private void OnClickReceiveBtn()
    {
        // The coins are counted before the request, so that OnSold can fly just the gain: 100
        // before and 160 after gives 60.
        var before = DrawGoods.CountOf(GoodsType.Coin);
        Room.SellLeftovers(reply => OnSold(reply, before));
    }

    private static void OnSold(NetReply reply, int coinsBefore)
    {
        // The panel closes whatever the reply says; only an accepted one goes on to the coins.
        HomeUi.Close(GameState.GraffitiChamberEndExchangePanel);
        if (!ActivityDialogs.Accept(reply)) return;

        HomeUi.PlaySound("coins");
        EventFlights.FlyCoins(DrawGoods.CountOf(GoodsType.Coin) - coinsBefore);
        OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
