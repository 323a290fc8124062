using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Sells ten tickets cheaply until the sale is over.</summary>
public sealed class DailyGachaSpecialPackagePanel : Component
{
    public Text CountText = null!;
    public Text discountResTimeText = null!;
    public Text priceTxt = null!;
    public Text discountPriceTxt = null!;

    protected override void OnStart()
    {
        CountText.Text = Texts.Get(TextId.DailyDrawTicketCount, DailyGachaManager.Special_Package_Ticket_Num);
        PriceLabel.Show(priceTxt, PayProductEnum.coinKitShowa);
        PriceLabel.Show(discountPriceTxt, PayProductEnum.DailyGacha_Reelticket);
        Countdown.Show(discountResTimeText, DailyGachaManager.Instance.SaleEnd, U2TimeUtils.Clock, OnClickClose);
    }

    private void OnClickBuyTicket() => OfferUi.Buy(PayProductEnum.DailyGacha_Reelticket, isNeedConfirm: false);

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.DailyGachaSpecialPackagePanel);
}
