using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The subscription's pop-up.</summary>
public sealed class SubscriptionPopPanel : SubscriptionOffer
{
    public override void OnBuy()
    {
        base.OnBuy();
        OstrelMgr.Instance.SendAfData("iap_subscription_click", "1");
    }

    public void OnClose()
    {
        Subscriptions.PanelClosed.Raise();
        Panels.HideUI(GameState.SubscriptionPoplPanel);
    }

    protected override void OnStateChanged(bool isJustBought)
    {
        if (isJustBought) Panels.HideUI(GameState.SubscriptionPoplPanel);
    }
}
