/*
 * Compares the claimed medal of the selected system achievement with the next one and states the
 * goal between them. It reads the manager's selection once at start, and fills nothing when that
 * is not a system achievement.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Shows a medal beside the next one, and what it takes to get there.</summary>
public sealed class SysAchievementPopPanel : Component
{
    public AchievementPicture CurLevelImg = null!;
    public AchievementPicture NextLevelImg = null!;
    public Text Title = null!;
    public Text AchievementDesc = null!;

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.SysAchievementPopPanel);

    protected override void OnStart()
    {
        if (Manager.GetCurAchieveData() is not SysAchievement achievement) return;

        var claimed = achievement.SysAchievementRewardLevel;
        var next = AchievementTexts.NextOf(achievement);
        // A rank keeps the name of the present achievement; the others are titled with the one to
        // come.
        var named = AchievementTexts.IsRank(achievement.Id) ? achievement : next;
        var goal = AchievementTexts.Goal(achievement, achievement.SysAchievementLevel);
        Title.Text = Manager.GetUserAchievementName(named.Id) + AchievementTexts.RepeatedWins(achievement);
        AchievementDesc.Text = Texts.Labelled(TextId.AchievementGoal, goal);
        CurLevelImg.ShowMedal(achievement, claimed);
        // For a badge the next medal is drawn at Copper, for a counter one level above the claimed
        // one.
        NextLevelImg.ShowMedal(next, achievement.IsBadge ? SysAchievementLevel.Copper : claimed + 1);
    }
}
