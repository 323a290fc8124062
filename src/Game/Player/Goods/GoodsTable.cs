using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>The counts of goods on this device. Every change goes through <c>SetGoods</c>.</summary>
public static class GoodsTable
{
    private const int MostGoods = 999_999_999;

    /// <summary>These counts are stored too, so that they are known before the server has answered.</summary>
    private static readonly GoodsType[] storedKinds = [GoodsType.Diamond, GoodsType.Coin, GoodsType.Tip, GoodsType.Delay];

    extension(PlayerDataManager player)
    {
        public int GetGoods(GoodsType type) => player.GoodsItems.GetValueOrDefault(type);

        public bool CanPay(GoodsType type, int price) => player.GetGoods(type) >= price;

        /// <summary>Sets a count as it is given, and tells everybody. The server is not asked.</summary>
        /// <param name="scene">Why it changed, for analytics.</param>
        /// <param name="isReport">Reports the difference as a gain or an expense.</param>
        public void SetGoods(GoodsType type, int value, int scene = 0, bool isReport = true)
        {
            var change = value - player.GetGoods(type);
            if (isReport && change != 0) ThinkingMgr.Instance.HandleGoodsThinkingData(type, Math.Abs(change), scene, change < 0);
            ThinkingMgr.Instance.HandleGoodsCountThinkingData(type, value);

            player.GoodsItems[type] = value;
            player.SaveGoods(type, value);
            player.GoodsChanged.Raise(type);
            if (value > 0) AntiCheatingManager.Instance.CheckIsCheating(type, value);
        }

        /// <summary>Sets a count that results from a gain and an expense, and reports both.</summary>
        public void SetGoodsWithAddAndConsume(GoodsType type, int value, int addNum, int consumeNum, int addScene = 0, int consumeScene = 0)
        {
            if (addNum > 0) ThinkingMgr.Instance.HandleGoodsThinkingData(type, addNum, addScene, false);
            if (consumeNum > 0) ThinkingMgr.Instance.HandleGoodsThinkingData(type, consumeNum, consumeScene, true);
            player.SetGoods(type, value, isReport: false);
        }

        /// <summary>Reads a stored count again after something else has changed its key.</summary>
        public void RefreshGoods(string key)
        {
            foreach (var type in storedKinds.Where(type => KeyOf(type)!.Name == key))
            {
                player.GoodsItems[type] = KeyOf(type)!.Value;
                player.GoodsChanged.Raise(type);
            }
        }

        public void ClearGoods() => player.GoodsItems.Clear();

        public void SaveGoods(GoodsType type, int value) => KeyOf(type)?.Value = value;

        /// <summary>Whether the server keeps the count of this kind.</summary>
        public bool IsNeedSynToServer(GoodsType type) => GoodItemsManager.Instance.IsNeedSyn(type);

        public int GetMaxGoods(GoodsType type) => MostGoods;

        public int SafeAdd(int a, int b, int max) => (int)Math.Min((long)a + b, max);

        internal void LoadStoredGoods()
        {
            foreach (var type in storedKinds) player.GoodsItems[type] = Math.Max(KeyOf(type)!.Value, 0);
        }
    }

    private static StoredInt? KeyOf(GoodsType type) => type switch
    {
        GoodsType.Diamond => PlayerKeys.Diamonds,
        GoodsType.Coin or GoodsType.CoinMul => PlayerKeys.Coins,
        GoodsType.Tip => PlayerKeys.Tips,
        GoodsType.Delay => PlayerKeys.Delays,
        _ => null,
    };
}
