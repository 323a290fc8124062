namespace Brenvale.Game.Kits;

/// <summary>What tips were spent on, for analytics and the server.</summary>
public enum ThinkingTipsConsumeScene
{
    Tips_LevelTipsScene = 1,
}
