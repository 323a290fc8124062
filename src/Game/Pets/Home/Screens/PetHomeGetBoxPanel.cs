/*
 * Offers three ways to open a random box and handles the answer. Each button ends in Open with its
 * own way value; the server's reply comes back to OnOpened, which either presents the contents or
 * turns the refusal code into a fitting offer or message. The box count and price are read once in
 * OnStart, and a successful opening closes the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Opens the box on the island: for a video, an ad ticket or coins.</summary>
public sealed class PetHomeGetBoxPanel : Component
{
    private const int FromBox = 4;
    private const int CoinsFromBox = 60;

    public Text DescInfoText = null!;
    public Text LeftTimeText = null!;
    public Text TimeText = null!;
    public Text CoinNumText = null!;
    public SceneObject TipsObj = null!;
    public WatchVideoBtn WatchAdButton = null!;
    public SceneObject TicketBtn = null!;
    public SceneObject Tickets = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        DescInfoText.Text = Texts.Get(TextId.BoxContents, Texts.Get(TextId.LittleSurprises));
        var (left, most) = Home.GetBoxMaxAndLeftTime();
        LeftTimeText.Text = Texts.Get(TextId.BoxesLeft, left, most);
        TimeText.Text = PassTexts.Dates;
        CoinNumText.Text = Texts.Number(Home.GetBoxCoinNum());
        // On a hard-coded channel the video button, the ticket button and the ticket display all
        // go, which leaves coins as the way to pay.
        var hasAds = !CNChannelTools.Instance.IsHardCodeChannel();
        WatchAdButton.Owner.SetActive(hasAds);
        TicketBtn.SetActive(hasAds);
        Tickets.SetActive(hasAds);
    }

    private static void OfferTickets() => Ui.ShowUIWithInputData(GameState.AdPropsBuyPanel, UIGroup.SECOND, 1);

    private void Open(int way) => Home.RequestGetRandomBox(way, reply => OnOpened(reply));

    private void OnOpened(NetReply<GetPetHomeRadBoxResData> reply)
    {
        // The reply can arrive after the panel has been destroyed, and its objects must not be
        // used then.
        if (IsDestroyed) return;

        // The codes with an answer of their own come before the general refusal, which would
        // otherwise swallow them. For coins the offer names the missing amount: a price of 60 with
        // 45 coins held gives 15.
        if (reply.IsOk) Present(reply.Data.awardList);
        else if (reply.Code == HomePassCode.TooFewCoins)
            CoinShortage.Offer(Home.GetBoxCoinNum() - PlayerDataManager.Instance.GetGoods(GoodsType.Coin));
        else if (reply.Code == HomePassCode.NoTicket) OfferTickets();
        else if (reply.Code == HomePassCode.NoBox) OfferUi.Tell(Texts.Get(TextId.RewardAlreadyTaken), Close);
        else if (reply.IsRefused) OfferUi.TellCode(reply.Code);
    }

    /// <summary>A decoration is presented by itself, everything else in a list from which it flies to the counter.</summary>
    private void Present(List<CBagItem> found)
    {
        Close();
        // Marking and coin reporting cover the whole list, so they stand before the choice of
        // panel below, which may pass on a single decoration.
        HomeNews.Mark(found.ConvertAll(item => (GoodsType)item.itemId), FromBox);
        foreach (var coins in found.Where(item => item.itemId == (int)GoodsType.Coin))
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Coins_product, CoinsFromBox, coins.itemNum);
        if (found.Find(item => HomeNews.KindOf((GoodsType)item.itemId) == PetHomeLevelRewardType.Decorate) is { } decoration)
            Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND,
                new PetHomeLevelRewardData(PetHomeLevelRewardType.Decorate, decoration.itemId));
        else Ui.ShowUIWithInputData(GameState.PetHomeBoxRewardPanel, UIGroup.SECOND, found);
    }

    private void OnWatchAdBtnClick() => WatchAdButton.Offer(payment =>
    {
        if (payment.IsMade) Open(GetPetHomeRadBoxReq.Video);
    });

    private void OnAdPropsBtnClick()
    {
        // The local count saves a request that would be refused. If the server still answers
        // NoTicket, OnOpened leads to the same offer.
        if (PlayerDataManager.Instance.GetGoods(GoodsType.AdTicket) > 0) Open(GetPetHomeRadBoxReq.AdTicket);
        else OfferTickets();
    }

    private void OnTipsBtnCallBack() => TipsObj.SetActive(!TipsObj.ActiveSelf);

    /// <summary>
    /// Coins are not counted here; a shortage is noticed through the server's TooFewCoins answer.
    /// </summary>
    private void OnCoinBtnCallBack() => Open(GetPetHomeRadBoxReq.Coins);

    private void Close() => HomeUi.Close(GameState.PetHomeGetBoxPanel);
}
