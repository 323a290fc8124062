/*
 * Offers the store one product, the character gift; a purchase first hands out its goods, then
 * ends the gift's countdown.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>What the store sells for it.</summary>
public sealed partial class CharacterDataManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.CharacterGift, GiveGift),
    ];

    private void GiveGift(Purchase bought)
    {
        bought.GiveGoods();
        this.ClearSsrCharacterGiftLeftTime();
    }
}
