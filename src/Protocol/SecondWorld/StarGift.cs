namespace Brenvale.Protocol;

/// <summary>One of the three gifts for a city's stars.</summary>
public class StarGift
{
    /// <summary>From 1 to 3.</summary>
    public int id;
    public StarGiftStatus status;
}
