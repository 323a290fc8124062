using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>Some goods of one kind, with the definition of that kind.</summary>
public sealed class GoodsItemData(GoodsType type, int count = 1)
{
    public readonly GoodsType type = type;
    public readonly Goods_GoodsItem? metaData = GoodItemsManager.Row(type);
    public int count = count;

    public string GetName() => GoodItemsManager.Instance.GetIconName(type);

    public int IconId() => GoodItemsManager.Instance.GetIconId(type);

    public bool IsNeedSyn() => GoodItemsManager.Instance.IsNeedSyn(type);

    public GoodsSubType GetSubType() => GoodItemsManager.Instance.GetSubType(type);
}
