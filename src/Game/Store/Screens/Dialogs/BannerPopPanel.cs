/*
 * Starts the purchase of one fixed pack and stays open until PayMgr raises FullAccessBought, which
 * closes it through the same method as the close button.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Offers the full-access pack.</summary>
public sealed class BannerPopPanel : Component
{
    public void OnBuyGiftBtnCallBack() => Buy(PayProductEnum.GiftPackage_Id);

    public void OnCloseBtnCallBack() => Panels.HideUI(GameState.StoreBannerPopPanel);

    protected override void OnCreated() => this.Listen(PayMgr.Instance.FullAccessBought, _ => OnCloseBtnCallBack());
}
