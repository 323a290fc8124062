/*
 * Ties each championship product to the method that handles its purchase; only the kit's is also
 * told whether it's a restore.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Championships;

/// <summary>What the store sells for it.</summary>
public sealed partial class ChampionshipsManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.ChampionshipKit, bought => BuyKitSuccess(bought.Id, bought.IsRestore)),
        new(ProductHandler.ChampionshipGift, bought => BuyGiftSuccess(bought.Id)),
    ];
}
