namespace Brenvale.Game.Progress;

/// <summary>A reached achievement that waits for its pop-up. Exactly one of its two records is set.</summary>
public sealed record AchievementRewardData(CityAchievement? City, SysAchievement? System, SysAchievementLevel AchievementLevel)
{
    public int AchieveId => City?.Id ?? System!.Id;

    public bool IsArena => System is { IsArena: true };

    public bool IsTower => System is { IsTower: true };
}
