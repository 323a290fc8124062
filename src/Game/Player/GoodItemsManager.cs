using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Player;

/// <summary>What the tables know of goods.</summary>
[Pending("player data")]
public sealed class GoodItemsManager : InnerSingleton<GoodItemsManager>
{
    /// <summary>Runs when a panel that sells goods closes.</summary>
    public Action? OnPanelCloseAction;

    public int GetIconId(int goodsId) => Row(goodsId)?.IconId ?? 0;

    public string GetGoodsDescription(int goodsId) =>
        int.TryParse(Row(goodsId)?.Languageid, CultureInfo.InvariantCulture, out var text) ? LanguageManager.Instance.GetInfoByID(text) : "";

    /// <summary>What goods cost; none for those that are not sold.</summary>
    public CommonBuyGoodsData? GetBuyGoodsData(GoodsType type) =>
        Row((int)type) is { BuyType: > 0 } row ? new CommonBuyGoodsData((int)type, row.BuyType, row.BuyPrice) : null;

    private static Goods_GoodsItem? Row(int goodsId) => LocalModelManager.Instance.Goods_GoodsItem.GetBeanById(goodsId);
}
