/*
 * Presents the advertising offers of the store: two material cards, the ad ticket price and a
 * banner. On start it subscribes to the shop's answers before it requests the ad rows, then fills
 * the cards from whatever rows are already held. A click opens StoreAdPanel from the held row, or
 * asks the server first when there is none. Later answers about rows or claims refill both cards
 * through RefreshAdData, and the answer to a ticket purchase is told to the player by
 * OnTicketsBought.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What the store offers around advertising: materials for a video, ad tickets, and its banner.</summary>
public sealed class StoreAdOffers : Component
{
    private const int TooFewDiamonds = 328;

    /// <summary>
    /// Set once this component has shown the banner, so that OnDestroyed hides only a banner that
    /// was shown from here.
    /// </summary>
    private bool isShowBanner;

    public SceneObject AdPar = null!;
    public SceneObject AdsTicketPar = null!;
    public SceneObject WatchAd1 = null!;
    public SceneObject WatchAd2 = null!;
    public Text BuyAdsTicket1Text = null!;

    private static StoreManager Shop => StoreManager.Instance;

    public void OnWatchAd1BtnClickCallback() => Watch(GoodsType.Charactor_UpLevel);

    public void OnWatchAd2BtnClickCallback() => Watch(GoodsType.Charactor_UpStar);

    public void OnClickBuyAdsTicketWithDiamond() => Panels.ShowUIWithInputData(GameState.AdPropsBuyPanel, UIGroup.SECOND, 1);

    protected override void OnStart()
    {
        // On a hard-coded channel both ad sections stay hidden and no rows are requested.
        var hasVideos = !Channel.IsHardCodeChannel();
        AdPar.SetActive(hasVideos);
        AdsTicketPar.SetActive(hasVideos);
        BuyAdsTicket1Text.Text = Texts.Number(Shop.GetAdTicketPrice());
        this.Listen(Shop.AdShopAnswered, (_, _) => RefreshAdData());
        this.Listen(Shop.AdGiftAnswered, (_, _) => RefreshAdData());
        this.Listen(Shop.TicketBuyAnswered, OnTicketsBought);
        if (hasVideos) Shop.RequestStoreAdGlobalData(false);
        RefreshAdData();
        ShowBannerIfDue();
    }

    /// <summary>The player may have become due for the banner since the store was opened.</summary>
    protected override void OnPause(bool isPaused)
    {
        if (isPaused) ShowBannerIfDue();
    }

    protected override void OnDestroyed()
    {
        if (isShowBanner) AdsMgr.Instance.HiddenBannerAd();
    }

    /// <summary>
    /// Null both when no ad data is held yet and when the data has no row for these goods.
    /// </summary>
    private static StoreAdItem? RowOf(GoodsType goods) => Shop.GetStoreAdGlobalData()?.itemList.Find(item => item.goodsId == (int)goods);

    private static void Watch(GoodsType goods)
    {
        // The callback tries only once more: if the answer brings no row either, no panel opens.
        if (!TryOpenOffer(goods)) Shop.RequestStoreAdGlobalData(true, (_, _) => TryOpenOffer(goods));
    }

    private static bool TryOpenOffer(GoodsType goods)
    {
        if (RowOf(goods) is not { } row) return false;
        // The arguments are all ints, so a swapped pair would still compile: sum becomes
        // GetPropsNum, surplusSum LeftTimes and id ShopId.
        var offer = new StoreAdPanelData(row.sum, row.surplusSum, row.needDiamond, row.id, row.goodsId);
        Panels.ShowUIWithInputData(GameState.StoreAdPanel, UIGroup.SECOND, offer);
        return true;
    }

    private static void Fill(SceneObject card, StoreAdItem? row)
    {
        // Without a row the card keeps its present look. With a row of sum 5 and surplusSum 0 it
        // shows the count for 5, no red point and a disabled button.
        if (row is null) return;
        card.FindDeep("Count")!.Get<Text>()!.Text = Texts.Times(row.sum);
        card.FindDeep("RedPoint")!.SetActive(row.surplusSum > 0);
        card.GetBelow<Button>(withInactive: true)!.Interactable = row.surplusSum > 0;
    }

    private static void OnTicketsBought(RemoteCallBackState state, BuyAdTicketResData? reply)
    {
        if (reply is null) return;
        // The shortfall dialog is given the cost of the whole purchase: at a price of 10 for each
        // of 3 tickets, that is 30.
        if (reply.code == TooFewDiamonds) OfferDiamonds(Shop.GetAdTicketPrice() * Shop.GetBuyAdTicketNum());
        else if (reply.code != NetWorkErrorCode.OK) TellCode(reply.code);
        else
        {
            if (!Panels.IsOpenPanel(GameState.AdPropsBuyPanel)) Fly([new GoodsItemData(GoodsType.AdTicket, Shop.GetBuyAdTicketNum())]);
            TellSuccess();
        }
    }

    private void ShowBannerIfDue()
    {
        if (!AdUserManager.Instance.GetIsShowAdBanner(IaaConfigType.BannerStore)) return;
        isShowBanner = true;
        AdsMgr.Instance.ShowBannerAd();
    }

    private void RefreshAdData()
    {
        Fill(WatchAd1, RowOf(GoodsType.Charactor_UpLevel));
        Fill(WatchAd2, RowOf(GoodsType.Charactor_UpStar));
    }
}
