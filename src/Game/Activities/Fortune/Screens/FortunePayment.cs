using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Takes coins and diamonds for the tower, one payment at a time, and offers more when they are short.</summary>
internal sealed class FortunePayment
{
    private const int PackDiamonds = 100;

    private bool isPaying;

    /// <summary>The player has started to buy diamonds in the store.</summary>
    public Action? OnBuying { get; init; }

    /// <summary>The purchase has succeeded.</summary>
    public Action? OnBought { get; init; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="question">A text with the price.</param>
    public void AskForCoins(string question, int price, Sprite? gain, int scene, Action onPaid) =>
        HomeUi.Open<ExchangeByCurrencyDialog>(GameState.ExchangeByCurrencyDialog, UIGroup.SECOND).OrNone()?.Init(
            "", $"{question}\n\n{Texts.Get(TextId.CoinsOwned, Texts.Number(Player.GetGoods(GoodsType.Coin)))}",
            () => Pay(GoodsType.Coin, price, scene, onPaid),
            () => OfferCoins(() => AskForCoins(question, price, gain, scene, onPaid)), goodsNum: price, gain: gain);

    /// <summary>Takes diamonds without another question.</summary>
    /// <param name="onFailed">Nothing was taken, or the player has to buy diamonds first.</param>
    public void PayDiamonds(int price, ThinkingDiamondsConsumeScene scene, Action onPaid, Action? onFailed = null)
    {
        if (Player.CanPay(GoodsType.Diamond, price))
        {
            Pay(GoodsType.Diamond, price, (int)scene, onPaid, onFailed);
            return;
        }

        onFailed?.Invoke();
        OfferDiamonds(price, () => PayDiamonds(price, scene, onPaid, onFailed));
    }

    public void OfferDiamonds(int price, Action? then = null) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price,
        buyCallBack: OnBuying,
        buySuccessCallBack: () =>
        {
            OnBought?.Invoke();
            then?.Invoke();
        },
        pushScene: PushScene.Fortune_BuyDiamond,
        uiGroup: UIGroup.SECOND);

    private void OfferCoins(Action then) => HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND).OrNone()?.Init(
        () =>
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, 1, PackDiamonds);
            then();
        }, () => OfferDiamonds(PackDiamonds, () => OfferCoins(then)), diamondNum: PackDiamonds);

    private void Pay(GoodsType goods, int price, int scene, Action onPaid, Action? onFailed = null)
    {
        if (isPaying) return;

        isPaying = true;
        Player.CostGoods(goods, price, result =>
        {
            isPaying = false;
            if (result.IsPaid) onPaid();
            else onFailed?.Invoke();
        }, scene);
    }
}
