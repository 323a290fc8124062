using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>A pin or a medal. What is not earned yet takes its colour from the bottom up.</summary>
public sealed class AchievementEmblem : Component
{
    public AchievementPicture ActiveIconImg = null!;
    public AchievementPicture iconImg = null!;
    public SceneObject bannerImg = null!;
    public Text tipText = null!;

    public void Show(CityAchievement city)
    {
        ActiveIconImg.ShowPin(city);
        iconImg.ShowPin(city, isGray: true);
        Colour(city.Progress);
        tipText.Text = AchievementTexts.Place(city);
        bannerImg.SetActive(tipText.Text != "");
    }

    public void Show(SysAchievement achievement, SysAchievementLevel level)
    {
        var isFirst = level == SysAchievementLevel.None;
        ActiveIconImg.ShowMedal(achievement, isFirst ? SysAchievementLevel.Copper : level);
        iconImg.ShowMedal(achievement, SysAchievementLevel.None);
        Colour(isFirst ? achievement.FirstMedalProgress : 1);
        bannerImg.SetActive(false);
    }

    private void Colour(float share)
    {
        ActiveIconImg.Owner.SetActive(share > 0);
        iconImg.Owner.SetActive(share < 1);
        iconImg.Image.FillAmount = 1 - share;
    }
}
