using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>A medal, or a pin that takes its colour from the bottom up as its levels are finished.</summary>
public sealed class AchievementEmblem : Component
{
    public AchievementPicture ActiveIconImg = null!;
    public AchievementPicture iconImg = null!;
    public SceneObject bannerImg = null!;
    public Text tipText = null!;

    public void Show(CityAchievement city)
    {
        ActiveIconImg.Owner.SetActive(city.Progress > 0);
        ActiveIconImg.ShowPin(city);
        iconImg.Owner.SetActive(city.Progress < 1);
        iconImg.ShowPin(city, isGray: true);
        iconImg.Image.FillAmount = 1 - city.Progress;
        tipText.Text = AchievementTexts.Place(city);
        bannerImg.SetActive(tipText.Text != "");
    }

    public void Show(SysAchievement achievement, SysAchievementLevel level)
    {
        ActiveIconImg.Owner.SetActive(true);
        ActiveIconImg.ShowMedal(achievement, level);
        iconImg.Owner.SetActive(false);
        bannerImg.SetActive(false);
    }
}
