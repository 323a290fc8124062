/*
 * Adds a property to PopItemsType that yields the matching goods, through which gauges, tiles and
 * flights find their pictures.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The goods behind likes, hearts and stars.</summary>
internal static class ComboItemGoods
{
    extension(PopItemsType type)
    {
        // Everything except hearts and stars maps to likes, ExcellentLike included.
        public GoodsType Goods => type switch
        {
            PopItemsType.Heart => GoodsType.COMBOS_Heart,
            PopItemsType.Star => GoodsType.COMBOS_Star,
            _ => GoodsType.COMBOS_Like,
        };
    }
}
