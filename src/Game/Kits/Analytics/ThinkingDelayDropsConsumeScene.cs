namespace Brenvale.Game.Kits;

/// <summary>What delay props were spent on, for analytics and the server.</summary>
public enum ThinkingDelayDropsConsumeScene
{
    DelayDrops_RevivalScene = 1,
}
