namespace Brenvale.Protocol;

/// <summary>Whether a model of the small house is made.</summary>
public sealed class SmallHouseModeItem
{
    public int id;
    public int state;
}
