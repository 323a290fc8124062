/*
 * Offers the kit product to the store and hands the bought product id to BuyGiftSuccess, which
 * unlocks the kit's levels.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What the store sells for it.</summary>
public sealed partial class TravelDiaryManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.TravelDiaryKit, bought => BuyGiftSuccess(bought.Id)),
    ];
}
