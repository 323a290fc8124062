using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The records and events of all achievements. Its operations are extension members, one class for each subject.</summary>
public sealed class AchievementDataManager : InnerSingleton<AchievementDataManager>
{
    /// <summary>Raised with the id of a city achievement whose last level was finished.</summary>
    public Signal<int> CityCompleted { get; } = new();

    /// <summary>Raised when the server has answered the report of a city.</summary>
    public Signal Refreshed { get; } = new();

    /// <summary>Raised first at the end of a claim: true when it was paid, false when it was refused for good.</summary>
    public Signal<bool> OnGetAchieveRewardSulAima { get; } = new();

    /// <summary>Raised when a reward was claimed.</summary>
    public Signal RewardClaimed { get; } = new();

    /// <summary>Raised with the id of an achievement whose card should celebrate.</summary>
    public Signal<int> OnPlayAchieveItemAni { get; } = new();

    public Signal AnimationClosed { get; } = new();

    /// <summary>Raised and handled by the arena's screens.</summary>
    public Signal ArenaRewardClosed { get; } = new();

    /// <summary>Raised when the list of arena badges was answered, or a badge was claimed.</summary>
    public Signal<RemoteCallBackState> SelectionAnswered { get; } = new();

    /// <summary>In the order in which they are shown.</summary>
    public List<CityAchievement> Cities { get; private set; } = [];

    /// <summary>The counters, then the arena's badges, then the tower's.</summary>
    public List<SysAchievement> Systems { get; private set; } = [];

    public AchievementPopUps PopUps { get; } = new();

    /// <summary>The achievement that the dialogs show.</summary>
    public int CurAchieveId { get; private set; }

    public AchievementType CurAchieveType { get; private set; }

    /// <summary>The place and time of each completed city, joined by "_".</summary>
    internal Dictionary<int, string> Completions { get; set; } = [];

    internal Dictionary<int, ArenaAchievementData> ArenaData { get; } = [];

    public void Init()
    {
        LoadDataFromLocal();
        PopupWindowManager.Instance.Offer(GameState.AchievementAniPanel, () => PopUps.OfferAtHome(isSecond: false), false);
        PopupWindowManager.Instance.Offer(GameState.AchievementAniPanel2, () => PopUps.OfferAtHome(isSecond: true), false);
    }

    public void LoadDataFromLocal() => (Cities, Systems) = (AchievementTables.Cities(), AchievementTables.Systems());

    /// <summary>Forgets the last account and reads the one that has logged in.</summary>
    /// <param name="finishedLevels">These count even if they were finished before their achievement existed.</param>
    public void LoadDataFromServer(List<PuzzleName> finishedLevels)
    {
        LoadDataFromLocal();
        PopUps.Clear();
        ArenaData.Clear();
        this.LoadCities();
        finishedLevels.ForEach(level => this.AddCityAchievementLevel(level));
        AchievementRecount.AtLogin();
        foreach (var achievement in Systems) this.UpdateSysAchievementInfo(achievement.Id, isFromLogin: true);
    }

    public CityAchievement? GetCityAchievementById(int achieveId) => Cities.Find(city => city.Id == achieveId);

    public SysAchievement? GetSysAchievementById(int achieveId) => Systems.Find(achievement => achievement.Id == achieveId);

    public bool IsHaveCityAchieveReward() => Cities.Exists(city => city.IsReward);

    public bool IsHaveSysAchieveReward() => Systems.Exists(achievement => achievement.IsReward);

    public void SetCurAchieveType(AchievementType achievementType, int achieveId) =>
        (CurAchieveType, CurAchieveId) = (achievementType, achieveId);

    /// <summary>A <see cref="CityAchievement"/>, a <see cref="SysAchievement"/> or null.</summary>
    public object? GetCurAchieveData() =>
        CurAchieveType == AchievementType.City ? GetCityAchievementById(CurAchieveId) : GetSysAchievementById(CurAchieveId);
}
