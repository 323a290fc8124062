using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Until it is disposed, the player has spent goods on another device: the server knows of it, but not the game.</summary>
internal sealed class SpentGoods : IDisposable
{
    private readonly App app;
    private readonly Dictionary<GoodsType, int> counts;

    /// <param name="app">The game.</param>
    /// <param name="spent">All goods, unless it is given.</param>
    public SpentGoods(App app, IEnumerable<GoodsType>? spent)
    {
        this.app = app;
        counts = (spent ?? GoodItemsManager.Instance.GetAllNeedsSynGoodsList()).ToDictionary(goods => goods, Player.GetGoods);
        foreach (var goods in counts.Keys) Purse.Set(goods, 0);
        app.RunUntilIdle();
        foreach (var (goods, count) in counts) Player.SetGoods(goods, count);
    }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose()
    {
        foreach (var (goods, count) in counts)
        {
            Player.SetGoods(goods, 0);
            Purse.Set(goods, count);
        }

        app.RunUntilIdle();
    }
}
