namespace Brenvale.Protocol;

/// <summary>The kinds of treasure boxes.</summary>
public enum TreasureBoxType
{
    None = 0,
    Gold = 1,
    Purple = 2,
    Blue = 3,
}
