/*
 * Accepts achievement calls without keeping any state: both reward queries answer false, and the
 * reporting methods return at once. Neither callback is raised here, and both may be null, so a
 * caller has to check before invoking them.
 */
using System.Collections;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>What the player has achieved.</summary>
public sealed class AchievementDataManager : InnerSingleton<AchievementDataManager>
{
    [Pending("achievements")]
    public Action? OnGetAchieveRewardCallBack;

    [Pending("achievements")]
    public bool IsHaveCityAchieveReward() => false;

    [Pending("achievements")]
    public bool IsHaveSysAchieveReward() => false;

    /// <summary>Raised with the number of a city whose achievement is complete.</summary>
    [Pending("achievements")]
    public Action<int>? OnCityAchieveComplete;

    [Pending("achievements")]
    public void Init()
    {
    }

    /// <summary>
    /// The iterator ends at its first step, so a routine that yields on it carries on without a
    /// request being sent.
    /// </summary>
    [Pending("achievements")]
    public IEnumerator SendAchieveDataToServer(int achieveId)
    {
        yield break;
    }

    [Pending("achievements")]
    public void LoadDataFromServer(List<PuzzleName> finishedLevels)
    {
    }

    [Pending("achievements")]
    public void UpdateSysAchievementInfo(int achieveId, bool isFromLogin)
    {
    }

    [Pending("achievements")]
    public void AddCityAchievementLevel(PuzzleName level)
    {
    }
}
