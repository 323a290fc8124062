namespace Brenvale.Protocol;

/// <summary>What the open states tell of the pet home's pass.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>Above 0 when a box stands on the island.</summary>
    public int randomGiftStatus;
}
