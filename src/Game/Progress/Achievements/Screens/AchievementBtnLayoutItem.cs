/*
 * Marks the open tab and puts a red dot on each tab with a reward to claim. InitData sets all of
 * this for the given tab, and a tap goes through OnTab to the AchievementPanel above, which opens
 * the other one.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The row with the two tabs and their red dots.</summary>
public sealed class AchievementBtnLayoutItem : Component
{
    public SceneObject CityMark = null!;
    public SceneObject SystemMark = null!;
    public SceneObject CityDot = null!;
    public SceneObject SystemDot = null!;

    public void InitData(AchievementType achievementType)
    {
        CityMark.SetActive(achievementType == AchievementType.City);
        SystemMark.SetActive(achievementType == AchievementType.System);
        // The button sits on the mark's parent and is off for the open tab. It reads the mark's
        // state, so the marks must be set first.
        CityMark.Parent!.Get<Button>()!.Enabled = !CityMark.ActiveSelf;
        SystemMark.Parent!.Get<Button>()!.Enabled = !SystemMark.ActiveSelf;
        CityDot.SetActive(AchievementDataManager.Instance.IsHaveCityAchieveReward());
        SystemDot.SetActive(AchievementDataManager.Instance.IsHaveSysAchieveReward());
    }

    private void OnTab(int type) => Owner.GetAbove<AchievementPanel>()!.OpenTab((AchievementType)type);
}
