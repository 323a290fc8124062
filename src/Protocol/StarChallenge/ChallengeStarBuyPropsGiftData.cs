namespace Brenvale.Protocol;

/// <summary>What a paid pack has brought.</summary>
public sealed class ChallengeStarBuyPropsGiftData : ChallengeStarState
{
    /// <summary>The product.</summary>
    public int playerHierarchyId;

    /// <summary>The seconds in the pack; 0 when it was booked before.</summary>
    public int buyAddTime;
}
