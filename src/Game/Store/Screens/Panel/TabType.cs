namespace Brenvale.Game.Store;

/// <summary>The tabs of the store.</summary>
public enum TabType
{
    None = -1,
    SubOrVip = 0,
    Diamond = 1,
    CoinAndProp = 2,
    EntityModel = 3,
    Secret = 4,
    Arena = 5,
}
