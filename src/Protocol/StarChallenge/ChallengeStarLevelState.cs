namespace Brenvale.Protocol;

/// <summary>Whether a star is lit. One star at a time can be challenged.</summary>
public enum ChallengeStarLevelState
{
    Locked = 0,
    Challenging = 1,
    Finish = 2,
}
