namespace Brenvale.Protocol;

/// <summary>Whether the reward of a tower badge can be claimed.</summary>
public enum TowerAchievementState
{
    UnReceive = 0,
    CanReceive = 1,
    Received = 2,
}
