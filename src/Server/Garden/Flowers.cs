using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The six flowers, which a player on the second tree gets as that tree's kinds.</summary>
internal static class Flowers
{
    /// <summary>The mark of a player who has moved to the second tree.</summary>
    public const string SecondTreeMark = "tree/second";

    public const int First = 2004;

    private const int Kinds = 6;

    public static bool Include(int goods) => goods is >= First and < First + Kinds;

    /// <summary>The goods that the player gets instead; 0 when they stay as they are.</summary>
    public static int Replacement(Player player, int goods) =>
        Include(goods) && player.Marks.Made(SecondTreeMark) is not null ? goods + Kinds : 0;

    /// <summary>Turns all flowers of a kind into the second tree's, one for one, and answers their new count.</summary>
    public static CBagItem Exchange(Player player, int goods)
    {
        var count = player.Goods.Count(goods);
        player.Goods.Spend(goods, count);
        return StoreGoods.Item(goods + Kinds, player.Goods.Add(goods + Kinds, count));
    }

    /// <summary>The flower of a property that grows on a tree, 1 or 2.</summary>
    public static int Of(CTreeMainPropertiesType property, int tree) =>
        First + (property - CTreeMainPropertiesType.RW) + (tree > 1 ? Kinds : 0);
}
