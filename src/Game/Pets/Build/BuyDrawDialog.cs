/*
 * Asks whether to buy a plan or a sky by one chosen way, and carries out the payment. Open passes
 * the offer and the way as a pair, which Init unpacks and shows. OnPay either sends the request
 * or, when the player has too little, goes to OfferMore. OnBought sorts the reply into success,
 * already owned, too little money or another refusal.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Buys a plan of furniture, or a sky, by one way of paying.</summary>
public sealed class BuyDrawDialog : DataPanelBase
{
    private HomeOffer offer = null!;
    private HomeWay way = null!;
    /// <summary>
    /// True from sending a request until its reply, so that a second tap does not buy twice.
    /// </summary>
    private bool isBusy;

    public Image DrawImg = null!;
    public Text TipText = null!;
    public Text PriceText = null!;
    public Image CurrencyImg = null!;
    public Text OwnedText = null!;
    public SceneObject MoreBtn = null!;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// A way without a currency of its own is paid in coins.
    /// </summary>
    private GoodsType Currency => way.Currency ?? GoodsType.Coin;

    private int Owned => PlayerDataManager.Instance.GetGoods(Currency);

    public static void Open(HomeOffer offer, HomeWay way) => Ui.ShowUIWithInputData(GameState.BuyDrawDialog, UIGroup.FIRST, (offer, way));

    public override void Init(object? data)
    {
        // The pattern needs exactly the pair that Open builds; any other input leaves the dialog
        // as it was.
        if (data is not (HomeOffer wanted, HomeWay chosen)) return;

        (offer, way) = (wanted, chosen);
        PetHomeManager.ShowIcon(DrawImg, offer.Icon);
        TipText.Text = Texts.Get(offer.IsSky ? TextId.BuySky : QuestionOf(way.Type), offer.Thing);
        CurrencyImg.Sprite = RewardPicture.IconOf(Currency);
        PriceText.Text = Texts.Number(way.Value);
        // Only season tokens have the button that leads to the ways of getting them.
        MoreBtn.SetActive(way.Type == FurnitureUnlockType.BpFurnitureToken);
        ShowOwned();
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// Keeps the owned amount right when goods change while the dialog is open.
    /// </summary>
    protected override void OnStart() => this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => ShowOwned());

    private static int QuestionOf(FurnitureUnlockType type) => type switch
    {
        FurnitureUnlockType.Diamond => TextId.BuyPlanForDiamonds,
        FurnitureUnlockType.Token => TextId.BuyPlanForTokens,
        FurnitureUnlockType.BpFurnitureToken => TextId.BuyPlanForSeasonTokens,
        _ => TextId.BuyPlanForCoins,
    };

    private void ShowOwned() => OwnedText.Text = Texts.Labelled(TextId.StoreOwned, Owned);

    private void OnPay()
    {
        if (isBusy) return;
        // Checked here to spare a request that would be refused. The server can still report a
        // shortage, which OnBought handles.
        if (Owned < way.Value)
        {
            OfferMore();
            return;
        }

        isBusy = true;
        // A sky is bought by its id alone, while furniture also needs the type of payment.
        if (offer.IsSky) PetHomeManager.Instance.RequestBuySkyItem(offer.Id, reply => OnBought(reply));
        else PetHomeManager.Instance.RequestBuyFurnitureData(offer.Id, way.Type, reply => OnBought(reply));
    }

    private void OnBought(NetReply reply)
    {
        if (IsDestroyed) return;

        // Released before the outcome is handled, so the player can try again after a failure.
        isBusy = false;
        // Relies on the shortage codes standing together in NetWorkErrorCode, from coins to season
        // tokens.
        var isShort = reply.Code is >= NetWorkErrorCode.PETHOME_COIN_NOTENOUGH and <= NetWorkErrorCode.PETHOME_SEASON_TOKEN_NOTENOUGH;
        if (reply.IsOk) Celebrate();
        else if (reply.Code == NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED)
            OfferUi.Tell(Texts.Get(TextId.OwnedAlready), OnCloseBtnCallBack);
        else if (isShort) OfferMore();
        else if (reply.IsRefused) PetUi.Accept(reply);
    }

    private void Celebrate()
    {
        if (offer.IsSky) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_sky_collect, offer.Id, (int)way.Type, way.Value);
        else ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_blueprint, (int)offer.Goods, (int)way.Type, way.Value);
        // The dialog closes before the reward panel opens. A sky gets only the sound, a plan its
        // own reward panel.
        OnCloseBtnCallBack();
        var bought = new PetHomeLevelRewardData(PetHomeLevelRewardType.DrawingPape, (int)offer.Goods);
        if (offer.IsSky) HomeUi.PlaySound("reward");
        else Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND, bought);
    }

    private void OfferMore()
    {
        // Diamonds are offered by the full price, coins by what is missing: a price of 500 with
        // 120 owned asks for 380. Other currencies only get a message.
        if (Currency == GoodsType.Diamond) DiamondPayment.Offer(way.Value);
        else if (Currency == GoodsType.Coin) CoinShortage.Offer(way.Value - Owned);
        else OfferUi.Tell(GoodItemsManager.Instance.TooFew(Currency));
    }

    /// <summary>Tells where season tokens come from.</summary>
    private void OnMoreBtnClick()
    {
        OnCloseBtnCallBack();
        Ui.ShowUIWithInputData(GameState.BuildHowToGetDialog, UIGroup.FIRST, offer);
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.BuyDrawDialog);
}
