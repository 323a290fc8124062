namespace Brenvale.Protocol;

/// <summary>The floors after a level was closed.</summary>
public sealed class ChallengeStarUpdataLevelData : ChallengeStarBoard
{
    public ChallengeStarCloseType closeType;
}
