using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What is stored of one place that pushes offers.</summary>
internal sealed class PushState(PushScene scene)
{
    private readonly StoredInt tier = new($"ProductHierarchy_PushHierarchy_{scene}", fallback: 1);

    /// <summary>The showings at the present tier.</summary>
    public StoredInt Showings { get; } = new($"ProductHierarchy_PushNum_{scene}");

    /// <summary>The purchases still needed before the offer steps up.</summary>
    public StoredInt PurchasesNeeded { get; } = new($"ProductHierarchy_CanBuyNum_{scene}", fallback: 1);

    public bool HasStarted => UserData.HasKey(Showings.Name);

    public ProductHierarchy Tier => (ProductHierarchy)tier.Value;

    public void MoveTo(ProductItem offer, int purchasesNeeded = 1)
    {
        tier.Value = (int)offer.ProductHy;
        PurchasesNeeded.Value = purchasesNeeded;
    }
}
