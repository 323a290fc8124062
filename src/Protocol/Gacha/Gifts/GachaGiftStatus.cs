namespace Brenvale.Protocol;

/// <summary>How far a step of the gift track is.</summary>
public enum GachaGiftStatus
{
    NotReached = 0,
    Claimable = 1,
    Claimed = 2,
}
