using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Takes over the counts of goods that the server tells. They hold every gain and price already.</summary>
internal static class GoodsTotals
{
    /// <summary>Notes in each total the count that it replaces. A negative one was not sent, and changes nothing.</summary>
    public static void Adopt(IEnumerable<CBagItem> totals, GoodsScenes? scenes = null)
    {
        var player = PlayerDataManager.Instance;
        foreach (var total in totals)
        {
            var goods = (GoodsType)total.itemId;
            total.replaced = player.GetGoods(goods);
            if (total.itemNum >= 0 && total.Gain != 0) player.SetGoods(goods, total.itemNum, scenes?.Of(goods) ?? 0);
        }
    }
}
