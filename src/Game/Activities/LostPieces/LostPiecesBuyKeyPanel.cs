/*
 * Gives DailySalePanel the limit, the price and the question for one key, read from the activity's
 * manager on each access. A click must pass three checks in turn: the activity runs, the keys
 * aren't at their maximum, and the diamonds suffice. Only then is BuyKeys called, and its callback
 * does the report, the sound and the closing.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>Sells a key to a player who has none.</summary>
public sealed class LostPiecesBuyKeyPanel : DailySalePanel
{
    private const int Scene = 9;
    private const int ReportScene = 17;

    protected override GameState State => GameState.LostPiecesBuyKeyPanel;

    protected override int Most => Lost.MaxBuyTicketCountEveryDay();

    /// <summary>
    /// With a daily limit of 3 and 1 key bought today, 2 are left.
    /// </summary>
    protected override int Left => Most - Lost.GetTodayBuyTicketCount();

    protected override int Price => Lost.GetKeyPrice();

    protected override string Question => Texts.Get(TextId.KeyForDiamonds, Price, 1);

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    protected override void OnClickBuyKey()
    {
        // Asked again at the click, since the activity can end while the panel is open.
        if (!Lost.IsActivated())
        {
            HomeUi.Toast(TextId.ActivityEnded);
            return;
        }

        if (Lost.HasMostKeys)
        {
            // A new day has brought one while the panel was open.
            HomeUi.Tell(Texts.Get(TextId.KeysFull, Texts.Get(TextId.TowerKeys)));
            return;
        }

        // Price asks the manager anew on each read; the copy keeps the amount that is checked,
        // charged and reported the same.
        var price = Price;
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price))
        {
            StairEntry.LeadToStore();
            return;
        }

        Lost.BuyKeys(price, Scene, () =>
        {
            OstrelMgr.Instance.SendGamesCurrencyReport(ReportScene, (int)GoodsType.Diamond, price);
            HomeUi.PlaySound("buy");
            // The callback may come after the panel is gone; the purchase is still reported then,
            // and only the closing is skipped.
            if (!IsDestroyed) Close();
        });
    }
}
