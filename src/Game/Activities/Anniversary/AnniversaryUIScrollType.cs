namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The entry that the anniversary scrolls to when it opens.</summary>
public enum AnniversaryUIScrollType
{
    None = 0,
    DiamondConsume = 1,
}
