/*
 * Shows the package's ticket count, two prices and the time left, and passes the purchase to
 * OfferUi. When the countdown ends, the panel closes itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Sells ten tickets cheaply until the sale is over.</summary>
public sealed class DailyGachaSpecialPackagePanel : Component
{
    public Text CountText = null!;
    public Text DiscountResTimeText = null!;
    public Text PriceTxt = null!;
    public Text DiscountPriceTxt = null!;

    protected override void OnStart()
    {
        CountText.Text = Texts.Get(TextId.DailyDrawTicketCount, DailyGachaManager.Special_Package_Ticket_Num);
        // This product only lends its price to the first label; the one that is bought is
        // DailyGacha_Reelticket, priced in the second.
        PriceLabel.Show(PriceTxt, PayProductEnum.coinKitShowa);
        PriceLabel.Show(DiscountPriceTxt, PayProductEnum.DailyGacha_Reelticket);
        Countdown.Show(DiscountResTimeText, DailyGachaManager.Instance.SaleEnd, U2TimeUtils.Clock, OnClickClose);
    }

    private void OnClickBuyTicket() => OfferUi.Buy(PayProductEnum.DailyGacha_Reelticket, isNeedConfirm: false);

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.DailyGachaSpecialPackagePanel);
}
