using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Decides the reward of a closed video once. Networks may grant it just after the close, so a refusal waits a moment.</summary>
internal sealed class LateReward(Component owner, Action<bool> decide)
{
    private const float GraceSeconds = 0.5f;

    private bool hasRewarded;

    public void Grant() => hasRewarded = true;

    public void Reset() => hasRewarded = false;

    public void OnClosed()
    {
        owner.CancelCalls(Decide);
        if (hasRewarded) Decide();
        else owner.CallLater(Decide, GraceSeconds);
    }

    private void Decide()
    {
        var isEarned = hasRewarded;
        Reset();
        decide(isEarned);
    }
}
