/*
 * Runs the featured part of the store: the fund cards, the full access, remove-ads and month card
 * items, and a delayed month card reminder. On start it collects the fund cards, subscribes to
 * shop and payment events, and only then requests the fund list. The list decides which cards are
 * visible, while later claims and purchases update single cards. Each of these paths ends in
 * UpdateGiftRedPoint, which passes the result on to the store's red dots.
 */
using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The featured offers of the store: funds, month card, full access and remove-ads.</summary>
public sealed class StoreFeatured : Component
{
    private const string ReminderKey = "ShowRecommandMonthCardBuyDataKey";
    private const float ReminderDelay = 1;

    /// <summary>
    /// Filled in OnStart with inactive cards included, since OnFundList may later have to show a
    /// card that is hidden now.
    /// </summary>
    private List<GiftRewardItem> funds = [];

    public SceneObject Funds = null!;
    public SceneObject GiftBagBgItem = null!;
    public SceneObject RemoveAdItem = null!;
    public SceneObject MonthCardItem = null!;

    private static SecretDataManager Shop => SecretDataManager.Instance;

    private StorePanel Store => Get<StorePanel>()!;

    public void OnBannerBtnCallBack() => Buy(PayProductEnum.GiftPackage_Id);

    public void OnRemoveAdCallBack() => Buy(PayProductEnum.RemoveAd_Id);

    protected override void OnStart()
    {
        funds = Funds.GetAllBelow<GiftRewardItem>(withInactive: true);
        this.Listen(Shop.GiftsAnswered, OnFundList);
        this.Listen(Shop.GiftBuyAnswered, OnFundClaimed);
        this.Listen(Shop.GiftBought, OnFundBought);
        this.Listen(PayMgr.Instance.FullAccessBought, _ => ShowOpenOffers());
        this.Listen(PayMgr.Instance.AdsRemoved, _ => ShowOpenOffers());
        Shop.RequestBuyShopGiftSelectData();
        ShowOpenOffers();

        // Clearing the mark lets the reminder appear again; otherwise a stored 1 keeps it from
        // being shown twice.
        if (!VipDataManager.Instance.IsShowMonthTakeEffect()) UserData.SetInt(ReminderKey, 0);
        CallLater(RemindOfMonthCard, ReminderDelay);
    }

    private void ShowOpenOffers()
    {
        var hasMonthCard = VipDataManager.Instance.IsMonthCardOpened();
        // Owning full access hides both ad-free offers. Owning only remove-ads hides RemoveAdItem
        // but leaves the full access offer, unless a month card is open.
        var sellsAdFree = IsPaymentEnabled && Channel.isSupportRemoveAd() && !PlayerData.IsBuyGiftPackage();
        GiftBagBgItem.SetActive(sellsAdFree && !hasMonthCard);
        RemoveAdItem.SetActive(sellsAdFree && !PlayerData.IsBuyRemoveAd());
        MonthCardItem.SetActive(hasMonthCard);
    }

    private void RemindOfMonthCard()
    {
        // The check runs when the delay ends, so a feature that sends the player to particular
        // goods within that second still prevents the pop-up.
        if (!VipDataManager.Instance.IsReminderBuyMonthCard() || UserData.GetInt(ReminderKey) == 1 || Store.WasSentToGoods) return;
        UserData.SetInt(ReminderKey, 1);
        TryShow(GameState.VipBannerPopPanel);
    }

    private void OnFundList(RemoteCallBackState state, ShopGiftResData? reply)
    {
        // An answer without a list leaves the cards as they are, whereas an empty list hides the
        // whole block.
        if (reply?.data?.giftType is not { } list) return;
        Funds.SetActive(list.Count > 0);
        foreach (var card in funds)
        {
            // Cards and entries are matched by id. With entries 1 and 3, a card whose GiftId is 2
            // is hidden.
            var data = list.Find(entry => entry.id == card.GiftId);
            card.Owner.SetActive(data is not null);
            if (data is not null) card.InitItem(data);
        }

        if (Shop.HasNewSecretRed() && Funds.IsActive) IntroduceFunds();
        UpdateGiftRedPoint();
    }

    /// <summary>The first time that the funds are seen, they are marked as new and scrolled into sight.</summary>
    private void IntroduceFunds()
    {
        // The cards are updated before the funds are marked as seen, while HasNewSecretRed still
        // holds. The scroll below needs at least one card under Funds.
        funds.ForEach(card => card.UpdateRed());
        Shop.MarkFundsSeen();
        Funds.GetAbove<ScrollToSelectItem>()!.CenterToSelectedCenter(funds[0].Owner);
    }

    private void OnFundClaimed(RemoteCallBackState state, ShopGiftResData? reply)
    {
        // The refusal does not name its fund, so the list is read again.
        if (reply?.code == NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR) Shop.RequestBuyShopGiftSelectData();
        if (reply is not { code: 0, data: { } claimed }) return;
        // An entry without a card of its id is passed over.
        foreach (var entry in claimed.giftType) funds.Find(card => card.GiftId == entry.id).OrNone()?.OnBought(entry);
        UpdateGiftRedPoint();
    }

    private void OnFundBought(PayProductEnum product)
    {
        funds.Find(card => card.PayProductEnum == product).OrNone()?.OnProductBought();
        UpdateGiftRedPoint();
    }

    private void UpdateGiftRedPoint()
    {
        // One waiting claim is enough for the red point. The value is written before the event is
        // raised, because StorePanel.RefreshRedDots reads SecretDataManager when it hears it.
        Shop.RedPoint = funds.Exists(card => card.IsClaimWaiting) ? 1 : 0;
        StoreManager.Instance.RedPointChanged.Raise();
    }
}
