/*
 * Shows one ad offer and claims it for a watched video or one ad ticket. Init stores the row
 * passed by StoreAdOffers and draws it. Both ways of paying meet in SendAdReceiveRequest, and the
 * answer comes back through the AdGiftAnswered event to OnClaimed. A successful claim replaces the
 * stored row, redraws the panel and closes it through the callback given to Fly.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Gives character materials for a video or an ad ticket.</summary>
public sealed class StoreAdPanel : DataPanelBase
{
    private StoreAdPanelData? data;

    public Image Picture = null!;
    public Text ContentText = null!;
    public Text OwnNumText = null!;
    public Button AdButton = null!;
    public Button BuyButton = null!;

    /// <summary>
    /// Needs data to be set, so use it only after Init has received a StoreAdPanelData.
    /// </summary>
    private GoodsType Goods => (GoodsType)data!.GoodsId;

    public override void Init(object? data)
    {
        // Input of another type becomes null, and RefreshUI then leaves the panel as it is.
        this.data = data as StoreAdPanelData;
        RefreshUI();
    }

    public override void Reset()
    {
    }

    public void RefreshUI()
    {
        if (data is null) return;
        Picture.Sprite = IconOf(Goods);
        ContentText.Text = Texts.Get(TextId.StoreAdOffer, NameOf(Goods), data.GetPropsNum, data.LeftTimes);
        AdButton.Interactable = BuyButton.Interactable = data.LeftTimes > 0;
        RefreshAdTicket();
    }

    public void RefreshAdTicket() =>
        OwnNumText.Text = Texts.Labelled(TextId.StoreOwned, PlayerData.GetGoods(GoodsType.AdTicket));

    public void OnAdBtnCallBack()
    {
        var video = AdButton.Get<WatchVideoBtn>()!;
        // Goods other than Charactor_UpLevel take the book reward type.
        var isBag = Goods == GoodsType.Charactor_UpLevel;
        video.RewardType = isBag ? WatchVideoRewardType.StoreAd_GetBag : WatchVideoRewardType.StoreAd_GetBook;
        video.Offer(payment =>
        {
            // A video that does not end in a made payment sends no claim.
            if (payment.IsMade) SendAdReceiveRequest(false);
        });
    }

    public void BuyBtnClickCallback()
    {
        if (PlayerData.CanPay(GoodsType.AdTicket, 1)) SendAdReceiveRequest(true);
        else Panels.ShowUIWithInputData(GameState.AdPropsBuyPanel, UIGroup.SECOND, 1);
    }

    public void SendAdReceiveRequest(bool isCostAds)
    {
        RequestDialogs.WhenOnline(() =>
            StoreManager.Instance.RequestStoreAdReceiveGoodsData(data!.ShopId, isCostAds ? 1 : 0, isCostAds));
    }

    public void CloseUi() => Panels.HideOwn(GameState.StoreAdPanel, this);

    protected override void OnCreated()
    {
        this.Listen(StoreManager.Instance.AdGiftAnswered, OnClaimed);
        this.Listen(StoreManager.Instance.TicketBuyAnswered, (_, _) => RefreshAdTicket());
    }

    private void OnClaimed(RemoteCallBackState state, StoreAdReceiveResData? reply)
    {
        // Comes before the null check, so the ticket count is redrawn whatever the answer holds.
        RefreshAdTicket();
        if (reply is null) return;
        // Too few tickets leaves the panel open, so the player can still choose the video; the
        // other refusals pass CloseUi along with their message.
        if (reply.code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) Tell(GoodItemsManager.Instance.TooFew(GoodsType.AdTicket));
        else if (reply.code == NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR) Tell(Texts.Get(TextId.TicketsSoldOut), CloseUi);
        else if (reply.code != NetWorkErrorCode.OK) TellCode(reply.code, CloseUi);
        else if (reply.data?.itemList.Find(item => item.id == data!.ShopId) is { } row)
        {
            // The row in the answer holds the new remainder. If LeftTimes was 3 and surplusSum is
            // 2, RefreshUI shows 2; at 0 it disables both buttons.
            data = data! with { GetPropsNum = row.sum, LeftTimes = row.surplusSum };
            RefreshUI();
            Fly([new GoodsItemData(Goods, row.sum)], CloseUi);
        }
    }
}
