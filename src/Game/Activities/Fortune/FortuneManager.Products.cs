using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the store sells for it.</summary>
public sealed partial class FortuneManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.FortuneBooster, _ => ReceiveSpeedUpPackage()),
    ];
}
