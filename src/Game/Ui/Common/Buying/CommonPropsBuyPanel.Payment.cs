/*
 * Pays for the number of goods chosen in the dialog and handles the answer. A click checks the
 * balance and either offers more currency or calls Buy, which sends the request when online. The
 * answer comes back through ItemBuyAnswered to OnBought, which finishes, offers currency or shows
 * the failure. Price and number are the fields that the number controls set, and they are read
 * again when the answer arrives. Buy and GetFlyTarget can be overridden by a derived panel.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ui;

/// <summary>The payment and its outcomes.</summary>
public partial class CommonPropsBuyPanel
{
    /// <summary>The feature that a purchase is reported for.</summary>
    protected BuyPropItemType ItemType { get; set; }

    private GoodsType Currency => (GoodsType)buyGoodsPrice.BuyType;

    public void OnClickExchangeTicket()
    {
        // An empty field has no number to buy, although curTicketNum still holds the last one.
        if (TicketInputField.Text == "") return;
        if (!PlayerDataManager.Instance.CanPay(Currency, NeedGoodsNum)) OfferCurrency();
        else Buy(curTicketNum);
    }

    protected override void OnStart() => this.Listen(StoreManager.Instance.ItemBuyAnswered, OnBought);

    /// <summary>Where the bought goods are counted; null when nothing flies there.</summary>
    protected virtual Vector3? GetFlyTarget(CommonAnimationType type)
    {
        // Null makes ShowAnimation skip the flight; the purchase still closes the dialog.
        if (State == GameState.battlePropsBuyPanel || type == CommonAnimationType.Champioships_Prop1) return null;

        var world = App.Current.World;
        // Red dice fly to their own counter if the adventure panel is there, and otherwise to the
        // player icon like the rest.
        if (type == CommonAnimationType.Adventure_Red_Dice
            && world.FindComponent<AdventurePanel>()?.RedDiceObj.OrNone() is { } dice)
            return dice.Position;
        return world.FindComponent<TopInfoUI>()?.GetPlayerIconPos() ?? Vector3.Zero;
    }

    /// <summary>Sends the purchase, which the player can pay.</summary>
    protected virtual void Buy(int count) => RequestDialogs.WhenOnline(
        () => StoreManager.Instance.RequestBuyCommonItemData(buyGoodsPrice.GoodsId, curTicketNum, ItemType));

    /// <summary>Lets the bought goods fly, and closes the dialog.</summary>
    protected void OnDone()
    {
        ShowAnimation();
        OnClickClose();
    }

    private void OnBought(RemoteCallBackState state, BuyItemRes? resData)
    {
        // An answer without data changes nothing and leaves the dialog open, so the player can
        // press again.
        switch (resData?.code)
        {
            case null:
                break;
            case 0:
                OnDone();
                break;
            // The balance was checked before sending, yet the server can still refuse for lack of
            // currency; the player then gets the same offer as before sending.
            case NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH:
                OfferCurrency();
                break;
            default:
                var text = Texts.Failure(resData!.code);
                UIManager.Instance.ShowDialog(new(text));
                break;
        }
    }

    /// <summary>Leads to more diamonds or coins, when the player has too few for the price.</summary>
    protected void OfferCurrency()
    {
        // Diamonds are offered by the full price, coins by what is missing: 5 pieces at 300 with
        // 1200 coins owned ask for 1500 - 1200 = 300. Any other currency gets no offer.
        if (Currency == GoodsType.Diamond) ShowBuyDiamondDialog();
        else if (Currency == GoodsType.Coin)
            CoinShortage.Offer(NeedGoodsNum - PlayerDataManager.Instance.GetGoods(GoodsType.Coin), smallest: 0);
    }

    private void ShowBuyDiamondDialog() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        NeedGoodsNum,
        buySuccessCallBack: () => UIManager.Instance.HideUI(GameState.BuyDiamondDialog),
        pushScene: PushScene.Fortune_BuyDiamond,
        uiGroup: UIGroup.SECOND);

    private void ShowAnimation()
    {
        var type = UIManager.Instance.GetAnimationTypeByGoodsType((GoodsType)buyGoodsPrice.GoodsId);
        if (GetFlyTarget(type) is not { } target) return;
        UIManager.Instance.ShowAnimation(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = [type],
            EndPos = [target],
            NumArr = [curTicketNum],
        });
    }
}
