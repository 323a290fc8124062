namespace Brenvale.Game.Activities.Hub;

/// <summary>How far the player is with one reward of a track.</summary>
public enum TrackState
{
    Locked,
    Reached,
    Claimed,
}
