namespace Brenvale.Game.Ads;

/// <summary>One step of one ad.</summary>
public readonly record struct AdEvent(AdsStyles Format, AdStep Step, string UnitId = "")
{
    /// <summary>With <see cref="AdStep.Rewarded"/>: whether the player earned the reward.</summary>
    public bool ShouldReward { get; init; }

    /// <summary>With <see cref="AdStep.RevenuePaid"/>: the revenue record.</summary>
    public Dictionary<string, object>? Revenue { get; init; }

    /// <summary>What the network's own message said, where it sends one.</summary>
    public string? Message { get; init; }

    public static AdEvent Reward(bool shouldReward) => new(AdsStyles.Video, AdStep.Rewarded) { ShouldReward = shouldReward };
}
