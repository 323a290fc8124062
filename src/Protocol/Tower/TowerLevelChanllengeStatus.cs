namespace Brenvale.Protocol;

/// <summary>How far the player is with a floor.</summary>
public enum TowerLevelChanllengeStatus
{
    notChanllenge = 0,

    /// <summary>The one floor that can be played.</summary>
    canChanllenge = 1,
    hadChanllenged = 2,
}
