/*
 * Holds what the subscription's offers have in common: price texts, the purchase question and
 * links to details and terms. Prices are written on start and again when the language or the
 * product data changes, as the texts depend on both. A change of subscription state opens the
 * reward panel and then reaches the derived class through OnStateChanged.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The offer of the subscription, as a card in the store or as a pop-up.</summary>
public abstract class SubscriptionOffer : Component
{
    public Text DiscardPriceTxt = null!;
    public Text AutoBuyDesc = null!;

    protected static SubscriptionDataManager Subscriptions => SubscriptionDataManager.Instance;

    public void RefreshPrice()
    {
        var price = PayMgr.Instance.GetPrice(PayProductEnum.Subscription_Id);
        // The texts may hold a backslash followed by the letter n as two plain characters; Replace
        // turns each such pair into a real line break.
        DiscardPriceTxt.Text = Texts.Get(TextId.StorePerMonth, price).Replace("\\n", "\n");
        AutoBuyDesc.Text = Texts.Get(TextId.StoreRenews, price).Replace("\\n", "\n");
    }

    /// <summary>
    /// Only asks the question; the purchase starts from OnYes, so answering no buys nothing.
    /// </summary>
    public virtual void OnBuy() => Panels.ShowDialog(new(Texts.Get(TextId.VipSubscribeQuestion))
    {
        Subtitle = Texts.Get(TextId.StoreRenewsMonthly),
        IsQuestion = true,
        YesText = Texts.Get(TextId.VipGetIt),
        NoText = Texts.Get(TextId.VipNotYet),
        OnYes = () => Subscriptions.BuySubscription(SubscriptionEnterType.Pop),
    });

    /// <summary>No purchase kit answers while the subscription is switched off.</summary>
    public void OnRestore() => PayMgr.Instance.ShowRestoreInappsTips(isSuccess: false);

    public void OnDetails() => Panels.ShowUI(GameState.SubscriptionCrossAppPanel, UIGroup.SECOND);

    public void OnGuide() => Panels.ShowUI(GameState.SubscriptionGuidePanel, UIGroup.SECOND);

    public void OnTerms() => App.Current.Get<Device>().Open(HttpUrlConfig.OtherTermsOfServiceUrl);

    public void OnPrivacy() => App.Current.Get<Device>().Open(HttpUrlConfig.OtherPrivacyPolicyUrl);

    protected abstract void OnStateChanged(bool isJustBought);

    protected override void OnStart()
    {
        RefreshPrice();
        this.Listen(LanguageManager.LanguageChanged, RefreshPrice);
        this.Listen(PayMgr.Instance.ProductsReceived, RefreshPrice);
        this.Listen(SubscriptionDataManager.Instance.StateChanged, isFirst =>
        {
            // The same flag serves twice: it selects the first or daily reward here and reaches
            // OnStateChanged as isJustBought.
            Subscriptions.OpenGetRewardPanel(isFirst);
            OnStateChanged(isFirst);
        });
    }
}
