/*
 * Shows the details of the achievement selected in the manager, which must therefore be chosen
 * before this panel starts. OnStart reads it once and fills the same emblem, title and description
 * from either kind, with the progress bar kept for unfinished cities. Nothing is claimed or
 * changed here.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The details of a pin, or of a medal that has nothing more to reach.</summary>
public sealed class AchievementPopPanel : Component
{
    public AchievementEmblem Emblem = null!;
    public Text Title = null!;
    public Text Description = null!;
    public SceneObject Progress = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.AchievementPopPanel);

    protected override void OnStart()
    {
        var current = AchievementDataManager.Instance.GetCurAchieveData();
        // The pattern fails for a medal, for null and for a city whose progress is 1 or more, so
        // the bar is then hidden.
        Progress.SetActive(current is CityAchievement { Progress: < 1 });
        if (current is CityAchievement city) Show(city);
        if (current is SysAchievement achievement) Show(achievement);
    }

    private void Show(CityAchievement city)
    {
        Emblem.Show(city);
        Title.Text = Texts.Get(city.NameId);
        Description.Text = AchievementTexts.Describe(city);
        Fill.FillAmount = city.Progress;
        ProgressText.Text = $"{city.FinishedCount}/{city.LevelIdList.Count}";
    }

    private void Show(SysAchievement achievement)
    {
        Emblem.Show(achievement, achievement.SysAchievementRewardLevel);
        Title.Text = AchievementDataManager.Instance.GetUserAchievementName(achievement.Id) + AchievementTexts.RepeatedWins(achievement);
        Description.Text = Texts.Get(TextId.AchievementMastered);
    }
}
