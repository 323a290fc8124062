namespace Brenvale.Game.Kits;

/// <summary>What delay props were gained by, for analytics.</summary>
public enum ThinkingDelayDropsProductScene
{
    DelayDrops_Sign = 2,
    DelayDrops_WelfareActivity = 20,
}
