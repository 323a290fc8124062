namespace Brenvale.Game.Progress;

/// <summary>What the achievement panel opens with.</summary>
public sealed class AchievementPanelInfo
{
    public AchievementEnterType AchievementType;
    public int AchievementId;
}
