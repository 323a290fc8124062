namespace Brenvale.Protocol;

/// <summary>The time after a video.</summary>
public sealed class ChallengeStarLookAdData : ChallengeStarState
{
    /// <summary>1 when a running level gets the seconds.</summary>
    public int challing;
}
