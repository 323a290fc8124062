namespace Brenvale.Game.Ads;

/// <summary>A wrapper of one ad network, which reports each step and decides a video's reward after its close.</summary>
public abstract class AdWrapper : PELLIXAbstractAd
{
    private protected LateReward Reward => field ??= new LateReward(this, OnRewardDecided);

    /// <summary>Passes a step on. The network's own reward event is held back until the video has closed.</summary>
    private protected void Pass(AdEvent ad)
    {
        if (ad.Step != AdStep.Rewarded) Raise(ad);
        else if (ad.ShouldReward) Reward.Grant();
        if (ad is { Format: AdsStyles.Video, Step: AdStep.Closed }) Reward.OnClosed();
    }

    private protected virtual void OnRewardDecided(bool isEarned) => Raise(AdEvent.Reward(isEarned));
}
