/*
 * Sells a pack of climb tower tickets for money. The route and the purchases left at the lower
 * price choose one of four products, and the same property feeds both the price label and the
 * purchase. A successful purchase closes the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells a pack of tickets, once at a lower price.</summary>
public sealed class StairTicketOffer : TowerPanel
{
    public Text CountText = null!;
    public Text LeftText = null!;
    public Text PriceText = null!;
    public SceneObject OfferTag = null!;

    /// <summary>
    /// This count is what remains at the lower price, not what was bought; LeftText shows it as
    /// such.
    /// </summary>
    private bool IsReduced => Tower.GetCardVolumeTicketBuyCount() > 0;

    /// <summary>
    /// Chosen anew at each read: on the world tour a count of 1 gives CardVolumeTicket1, and 0
    /// gives CardVolumeTicket2.
    /// </summary>
    private PayProductEnum Product => (IsWorldTour, IsReduced) switch
    {
        (true, true) => PayProductEnum.CardVolumeTicket1,
        (true, false) => PayProductEnum.CardVolumeTicket2,
        (false, true) => PayProductEnum.ClimbTowerFragmentCardVolumeTicket1,
        (false, false) => PayProductEnum.ClimbTowerFragmentCardVolumeTicket2,
    };

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Close());
        if (Tower.IsShowCardVolumeBtnRedPoint()) Tower.SetCardVolumeBtnRedPointState(false);
        CountText.Text = Texts.Times(Tower.CardVolumeTicketMaxCount());
        LeftText.Text = IsReduced ? Texts.Get(TextId.ShopCountLeft, Tower.GetCardVolumeTicketBuyCount()) : "";
        OfferTag.SetActive(IsReduced);
        PriceLabel.Show(PriceText, Product);
    }

    private void OnBuyClick() => PayMgr.Instance.BuyProduct(Product, PurchaseEnterType.None, false, true);

    private void OnCloseClick() => Close();
}
