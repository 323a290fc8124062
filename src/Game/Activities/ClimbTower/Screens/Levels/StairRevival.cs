using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// Gives a level whose time is over more time, for a prop, a video, coins or diamonds. The time comes when the price was taken.
/// </summary>
internal sealed class StairRevival(StairActivity activity, StairScreens screens, Action onRevived)
{
    private const int PropScene = 1;
    private const int CoinPrice = 600;
    private const int PackDiamonds = 100;
    private const int DiamondScene = 8;
    private const int DiamondReportScene = 9;
    private const int DiamondItem = 1;
    private const int ByCoins = 1;
    private const int ByProp = 2;
    private const int ReviveRequest = 1;
    private const int Revived = 3;

    private bool isPaying;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static int PropsLeft => Player.GetGoods(GoodsType.Delay);

    public static int VideosLeft(StairActivity activity) =>
        activity.GetMaxWatchVideoResurrectionCount() - activity.CurrentLevelWatchVideoResurrectionCount;

    /// <summary>The button itself grants the time. Without a video a tower offers a way by coins.</summary>
    public void WatchVideo(WatchVideoBtn button)
    {
        var report = activity.GetReportIndex();
        button.VideoExtendParam = report;
        button.VideoStateCallBack = isWatched =>
        {
            VideoRelief.ClearClimbTower();
            if (isWatched && !button.IsDestroyed) EndVideo(report);
        };
        button.Offer(null, activity is CardTower ? OfferCoins : null);
    }

    public void UseProp() => Pay(GoodsType.Delay, 1, PropScene, ByProp);

    /// <summary>Buys props, and uses one of them.</summary>
    public void BuyProps(DiamondPack pack)
    {
        if (isPaying) return;
        isPaying = true;
        OfferUi.Exchange(pack.Diamonds, DiamondScene, new GoodsItemData((GoodsType)pack.Goods, pack.Count), OnPaid, () => isPaying = false);

        void OnPaid()
        {
            isPaying = false;
            OstrelMgr.Instance.SendGamesCurrencyReport(DiamondReportScene, DiamondItem, pack.Diamonds);
            UseProp();
        }
    }

    /// <summary>For a player who can't be shown a video. It uses up one of the level's videos.</summary>
    public void OfferCoins() => HomeUi.Open<ExchangeByCurrencyDialog>(GameState.ExchangeByCurrencyDialog).OrNone()?.Init(
        Texts.Get(TextId.TryAgainForCoins, CoinPrice), Texts.Get(TextId.CoinsOwned, Texts.Number(Player.GetGoods(GoodsType.Coin))),
        () => Pay(GoodsType.Coin, CoinPrice, (int)screens.ReviveScene, ByCoins), SellCoins, goodsNum: CoinPrice,
        gain: RewardPicture.IconOf(GoodsType.Delay));

    private static void SellDiamonds(Action then) => HomeUi.Open<BuyDiamondDialog>(GameState.BuyDiamondDialog).OrNone()?.Init(
        buySuccessCallBack: then, payProduct: PayProductEnum.Diamond_210, buyNum: 210);

    private void SellCoins() => HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog).OrNone()?.Init(
        OfferCoins, () => SellDiamonds(SellCoins), diamondNum: PackDiamonds);

    private void Pay(GoodsType goods, int price, int scene, int way)
    {
        if (isPaying) return;
        isPaying = true;
        Player.CostGoods(goods, price, result =>
        {
            isPaying = false;
            if (!result.IsPaid) return;
            PuzzleManager.Instance.AddTime(activity.GetAdditionBattleTime(), way);
            if (way != ByCoins)
            {
                onRevived();
                return;
            }

            activity.AddWatchVideoResurrectionCount(1);
            EndVideo(report: 0);
        }, scene);
    }

    /// <summary>Coins take the place of a video, and are reported like one.</summary>
    private void EndVideo(int report)
    {
        Player.OnActivityLevelWatchVideoState = true;
        onRevived();
        if (activity is not CardTower) return;
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.ad_request, ReviveRequest, report, Revived, PuzzleManager.Instance.GetProgressCode());
    }
}
