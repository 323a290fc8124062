/*
 * Sets the player's counts of some goods and puts the former ones back on disposal, after noting
 * them all before the first change.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Leaves the player with given counts of some goods until it is disposed.</summary>
internal sealed class Purse : IDisposable
{
    private readonly App app;
    private readonly List<(GoodsType Goods, int Count)> before;

    public Purse(App app, IReadOnlyDictionary<GoodsType, int> counts)
    {
        this.app = app;
        before = [.. counts.Keys.Select(goods => (goods, Player.GetGoods(goods)))];
        foreach (var (goods, count) in counts) Set(goods, count);
        app.RunUntilIdle();
    }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Former counts are not noted here, so nothing puts them back.
    /// </summary>
    public static void GiveOneOfEach(App app)
    {
        foreach (var goods in GoodItemsManager.Instance.GetAllNeedsSynGoodsList()) Set(goods, 1);
        app.RunUntilIdle();
    }

    /// <summary>
    /// Changes the count by the difference: from 5 to 8 it adds 3, from 5 to 2 it spends 3.
    /// </summary>
    public static void Set(GoodsType goods, int count)
    {
        var missing = count - Player.GetGoods(goods);
        if (missing > 0) Player.AddGoods(goods, missing);
        else Player.CostGoods(goods, -missing);
    }

    public void Dispose()
    {
        foreach (var (goods, count) in before) Set(goods, count);
        app.RunUntilIdle();
    }
}
