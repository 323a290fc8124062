using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>Some goods of one kind, with the definition of that kind.</summary>
public sealed class GoodsItemData(GoodsType type, int count = 1)
{
    public readonly GoodsType Type = type;
    public readonly Goods_GoodsItem? MetaData = GoodItemsManager.Row(type);
    public int Count = count;

    public string GetName() => GoodItemsManager.Instance.GetIconName(Type);

    public int IconId() => GoodItemsManager.Instance.GetIconId(Type);

    public bool IsNeedSyn() => GoodItemsManager.Instance.IsNeedSyn(Type);
}
