/*
 * On start it lists the likes, hearts and stars still held and values them at the rates in the
 * server state. The receive button has the manager sell them, and the reply closes the panel
 * before the coins fly.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Turns what is left after the last model into coins.</summary>
public sealed class CombosPopEndExchangePanel : Component
{
    public ComboItemTile Item = null!;
    public Text ReceiveText = null!;

    private int coins;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        if (Combos.Data is not { } data) return;

        var items = ComboGauge.Of(data).Where(gauge => gauge.Held > 0).Select(gauge => new CombosPopItemData(gauge.Type, gauge.Held));
        Item.ShowCopies(items, (tile, item) => tile.Show(item));
        // Worked out before the sale, because the manager adopts the reply, and with it new
        // counts, before OnSold runs. 3 likes at 10 and 2 stars at 50 give 130.
        coins = data.curLike * data.likeToCoin + data.curHeart * data.heartToCoin + data.curStar * data.starToCoin;
        ReceiveText.Text = Texts.Number(coins);
    }

    private void OnClickReceiveBtn() => Combos.SellLeftovers(OnSold);

    private void OnSold(NetReply reply)
    {
        HomeUi.Close(GameState.CombosPopEndExchangePanel);
        if (!ActivityDialogs.Accept(reply)) return;

        HomeUi.PlaySound("coins");
        EventFlights.FlyCoins(coins);
        OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
