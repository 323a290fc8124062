/*
 * Routes a purchase under ProductHandler.GachaPet to GachaPetPack, which grants the bought
 * product.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>What the store sells for it.</summary>
public sealed partial class GachaManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.GachaPet, bought => GachaPetPack.Grant(bought.Product)),
    ];
}
