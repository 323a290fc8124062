namespace Brenvale.Game.Profile;

/// <summary>Where a visit to a world leads back to.</summary>
public enum ExitOtherPlayerWorldManner
{
    NONE = -1,
    BackToRank = 0,
    BackToWorld = 1,
}
