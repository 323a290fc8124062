using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>Pays for a prop inside a level. The level's clocks stand still from <see cref="Begin"/> to <see cref="End"/>.</summary>
public static class PropPayment
{
    public static void Begin() => AdsMgr.Instance.WatchVideoShowState.Raise(true);

    public static void End() => AdsMgr.Instance.WatchVideoShowState.Raise(false);

    /// <summary>After a network failure the clocks wait until the player has closed its dialog.</summary>
    /// <param name="onDone">Gets whether it was paid; does not run once <paramref name="owner"/> is destroyed.</param>
    public static void Pay(Component owner, GoodsType goods, int count, int scene, Action<bool> onDone)
    {
        Begin();
        PlayerDataManager.Instance.CostGoods(goods, count, result =>
        {
            if (result.ResCode != (int)CostGoodsResCode.NETWORK_ERROR) End();
            if (owner != null) onDone(result.IsPaid);
        }, scene);
    }
}
