namespace Brenvale.Game.Store;

/// <summary>A feature that gives what was bought of its own products.</summary>
internal interface IProductSeller
{
    IEnumerable<ProductGrant> Products { get; }
}
