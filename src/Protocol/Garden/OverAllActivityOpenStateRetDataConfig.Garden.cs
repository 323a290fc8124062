namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>1 when the player can move from the garden to the greenhouse.</summary>
    public int canUpTree;
}
