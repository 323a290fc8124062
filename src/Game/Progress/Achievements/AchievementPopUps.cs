using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Progress;

/// <summary>The reached achievements that wait for their pop-up, and which screen may show which. Lower ids come first.</summary>
public sealed class AchievementPopUps
{
    private readonly List<AchievementRewardData> waiting = [];

    public IEnumerable<AchievementRewardData> Waiting => waiting.OrderBy(entry => entry.AchieveId);

    /// <summary>The entry that the last offer chose, for the pop-up to show.</summary>
    public AchievementRewardData? Offered { get; private set; }

    public void Add(CityAchievement city)
    {
        Remove(city.Id);
        waiting.Add(new(city, null, SysAchievementLevel.None));
    }

    /// <summary>Of the tower's badges only the highest gets a pop-up.</summary>
    public void Add(SysAchievement achievement)
    {
        Remove(achievement.Id);
        if (achievement.IsTower)
        {
            var group = AchievementDataManager.Instance.GetSysAchievementsByGroupId(achievement.GroupId);
            foreach (var lower in group.Where(badge => badge.Id < achievement.Id)) Remove(lower.Id);
            if (group.Exists(badge => badge.Id > achievement.Id && (IsWaiting(badge) || Badges.WasShown(badge)))) return;
        }

        waiting.Add(new(null, achievement, achievement.SysAchievementLevel));
    }

    public void Remove(int achieveId, SysAchievementLevel? level = null) =>
        waiting.RemoveAll(entry => entry.AchieveId == achieveId && (level is null || entry.AchievementLevel == level));

    public void Clear()
    {
        waiting.Clear();
        Offered = null;
    }

    /// <summary>The offer of a main screen of either world; true when the pop-up has opened.</summary>
    public bool OfferAtHome(bool isSecond) => Offer(entry => entry switch
    {
        { City: { } city } => SecondWorldManager.Instance.IsSecondWorldCity(city.CityId) == isSecond,
        { IsTower: true } => !isSecond && UIManager.Instance.IsOpenPanel(GameState.MyWorld),
        _ => !entry.IsArena,
    });

    /// <summary>The offer of the arena's screen.</summary>
    public bool IsHaveArenaAchievementReward() => Offer(entry => entry.IsArena);

    /// <summary>The offer of the tower's screen.</summary>
    public bool IsHaveTowerAchievementReward() => Offer(entry => entry.IsTower);

    private bool IsWaiting(SysAchievement badge) => waiting.Exists(entry => entry.System == badge);

    private bool Offer(Func<AchievementRewardData, bool> mayShow)
    {
        if (Waiting.FirstOrDefault(mayShow) is not { } entry) return false;

        Offered = entry;
        if (entry.System is { IsBadge: true } badge) Badges.MarkShown(badge);
        UIManager.Instance.ShowUI(GameState.AchievementAniPanel, UIGroup.SECOND);
        return true;
    }
}
