namespace Brenvale.Protocol;

/// <summary>How a level of the star challenge ended.</summary>
public enum ChallengeStarCloseType
{
    TimeOver = 1,
    Quit = 2,
    Won = 3,
}
