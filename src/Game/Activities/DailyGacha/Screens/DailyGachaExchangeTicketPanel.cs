/*
 * Starts at the count it is given, or at 1 without one, and supplies the price and the buying step
 * to CountedPurchasePanel.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Sells any number of tickets for diamonds. Its data is the number that it starts with.</summary>
public sealed class DailyGachaExchangeTicketPanel : CountedPurchasePanel
{
    private readonly TicketPurchase purchase = new(DailyGachaManager.Instance);

    protected override int Price => DailyGachaManager.Instance.TicketPrice;

    public override void Init(object? data) => StartWith(data as int? ?? 1);

    protected override void Buy(Action onBought)
    {
        // The count is held for the callback, so that the report and the flying tickets match the
        // purchase even if Count changes in the meantime.
        var count = Count;
        purchase.Buy(count, Price, () =>
        {
            DailyGachaReports.Exchanged(count);
            onBought();
            OfferUi.FindOpen<DrawTopBar>()?.Fly(count);
        });
    }

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.DailyGachaExchangeTicketPanel);
}
