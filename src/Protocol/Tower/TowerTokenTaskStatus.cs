namespace Brenvale.Protocol;

/// <summary>How far the player is with a step of the token exchange.</summary>
public enum TowerTokenTaskStatus
{
    UnReceive = 0,
    CanReceive = 1,
    Received = 2,
}
