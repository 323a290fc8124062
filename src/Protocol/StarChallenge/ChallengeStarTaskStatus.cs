namespace Brenvale.Protocol;

/// <summary>Whether a task's seconds can be claimed.</summary>
public enum ChallengeStarTaskStatus
{
    Open = 0,
    Claimable = 1,
    Claimed = 2,
}
