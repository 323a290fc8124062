/*
 * Offers the booster in the store while this edition is the released one; a purchase adds its
 * tickets and pieces.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What the store sells for it.</summary>
public abstract partial class PuzzleModelActivity : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
        IsMustReleasePuzzle() ? [new(ProductHandler.PuzzleModelBooster, _ => BuySpeedUpPackageSuccess())] : [];
}
