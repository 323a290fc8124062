namespace Brenvale.Protocol;

/// <summary>Whether a floor of stars can be played.</summary>
public enum ChallengeStarFloorState
{
    Locked = 0,
    Challenging = 1,
    Finish = 2,
}
