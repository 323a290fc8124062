using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Finds the picture of a mail's reward.</summary>
public static class MailIcons
{
    private const string FortuneStorage = "FortuneRewardStorage";
    private const string WorkshopStorage = "WorkShopRewardStorage";
    private const int SecondTree = 2;

    /// <summary>The value of such a key lists items and their counts: "7_2,74_5".</summary>
    public static bool IsStorage(string dataKey) => Has(dataKey, FortuneStorage) || Has(dataKey, WorkshopStorage);

    /// <summary>The name of an icon; empty when the key has none.</summary>
    /// <param name="id">The item of a storage.</param>
    public static string GetRewardIconByDataKey(string dataKey, int id = -1)
    {
        if (Has(dataKey, FortuneStorage)) return FortuneManager.Instance.GetIconName(id);
        if (Has(dataKey, WorkshopStorage)) return WorkShopManager.Instance.GetIconName(id);

        var row = LocalModelManager.Instance.MessageBoxReward_config.GetAllBeans().FirstOrDefault(row => Has(dataKey, row.Key));
        var icon = row?.IconId ?? (GoodsOf(dataKey) is { } goods ? GoodItemsManager.Instance.GetIconId(goods) : 0);
        return icon > 0 ? IconManager.Instance.GetIconName(icon) : "";
    }

    private static GoodsType? GoodsOf(string dataKey)
    {
        if (new MessageItemRewardData(dataKey, "") is { IsGoods: true } reward) return (GoodsType?)reward.Id;
        if (!dataKey.StartsWith("Flow_", StringComparison.Ordinal)) return null;

        var name = CivilizationTreeManager.Instance.CurTreeId == SecondTree ? dataKey + SecondTree : dataKey;
        return Enum.TryParse<GoodsType>(name, out var flower) ? flower : null;
    }

    private static bool Has(string dataKey, string part) => dataKey.Contains(part, StringComparison.Ordinal);
}
