namespace Brenvale.Game.Store;

/// <summary>What the last bought prop is for.</summary>
public enum BuyPropItemType
{
    None = 0,
    AttributeTower = 1,
    Championships = 2,
}
