/*
 * Asks the player to confirm a subscription, buys it through SubscriptionDataManager, and shows
 * its price and renewal terms. OnStart fills the price texts once and then listens for a new
 * language, newly received products and a changed subscription state. A purchase reports back
 * through StateChanged rather than to OnBuy, so OnStateChanged is what opens the reward panel and
 * closes this one.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Offers the subscription.</summary>
public sealed class SubscriptionPopPanel : Component
{
    public Text DiscardPriceTxt = null!;
    public Text AutoBuyDesc = null!;

    private static SubscriptionDataManager Subscriptions => SubscriptionDataManager.Instance;

    /// <summary>
    /// Sends the click event as soon as the question is put up, whatever the player then answers;
    /// the purchase itself starts in OnYes.
    /// </summary>
    public void OnBuy()
    {
        Panels.ShowDialog(new(Texts.Get(TextId.VipSubscribeQuestion))
        {
            Subtitle = Texts.Get(TextId.StoreRenewsMonthly),
            IsQuestion = true,
            YesText = Texts.Get(TextId.VipGetIt),
            NoText = Texts.Get(TextId.VipNotYet),
            OnYes = () => Subscriptions.BuySubscription(SubscriptionEnterType.Pop),
        });
        OstrelMgr.Instance.SendAfData("iap_subscription_click", "1");
    }

    /// <summary>No purchase kit answers while the subscription is switched off.</summary>
    public void OnRestore() => PayMgr.Instance.ShowRestoreInappsTips(isSuccess: false);

    public void OnDetails() => Panels.ShowUI(GameState.SubscriptionCrossAppPanel, UIGroup.SECOND);

    public void OnGuide() => Panels.ShowUI(GameState.SubscriptionGuidePanel, UIGroup.SECOND);

    public void OnTerms() => App.Current.Get<Device>().Open(HttpUrlConfig.OtherTermsOfServiceUrl);

    public void OnPrivacy() => App.Current.Get<Device>().Open(HttpUrlConfig.OtherPrivacyPolicyUrl);

    /// <summary>
    /// Raises PanelClosed before hiding. The hide after a purchase in OnStateChanged does not raise
    /// it, so listeners hear of a dismissal and not of a sale.
    /// </summary>
    public void OnClose()
    {
        Subscriptions.PanelClosed.Raise();
        Panels.HideUI(GameState.SubscriptionPoplPanel);
    }

    protected override void OnStart()
    {
        RefreshPrice();
        this.Listen(LanguageManager.LanguageChanged, RefreshPrice);
        this.Listen(PayMgr.Instance.ProductsReceived, RefreshPrice);
        this.Listen(Subscriptions.StateChanged, OnStateChanged);
    }

    /// <summary>
    /// The texts hold a line break as a backslash followed by the letter n, which Replace turns
    /// into a real one.
    /// </summary>
    private void RefreshPrice()
    {
        var price = PayMgr.Instance.GetPrice(PayProductEnum.Subscription_Id);
        DiscardPriceTxt.Text = Texts.Get(TextId.StorePerMonth, price).Replace("\\n", "\n");
        AutoBuyDesc.Text = Texts.Get(TextId.StoreRenews, price).Replace("\\n", "\n");
    }

    private void OnStateChanged(bool isJustBought)
    {
        Subscriptions.OpenGetRewardPanel(isJustBought);
        if (isJustBought) Panels.HideUI(GameState.SubscriptionPoplPanel);
    }
}
