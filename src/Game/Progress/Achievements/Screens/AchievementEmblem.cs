/*
 * Draws an emblem from a coloured picture and a grey one, whose fill shrinks as progress grows.
 * Both Show methods choose the pictures and leave the split to Colour; only a city's pin can carry
 * a banner, with its place as text.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>A pin or a medal. What is not earned yet takes its colour from the bottom up.</summary>
public sealed class AchievementEmblem : Component
{
    public AchievementPicture ActiveIconImg = null!;
    public AchievementPicture IconImg = null!;
    public SceneObject BannerImg = null!;
    public Text TipText = null!;

    public void Show(CityAchievement city)
    {
        ActiveIconImg.ShowPin(city);
        IconImg.ShowPin(city, isGray: true);
        Colour(city.Progress);
        TipText.Text = AchievementTexts.Place(city);
        BannerImg.SetActive(TipText.Text != "");
    }

    public void Show(SysAchievement achievement, SysAchievementLevel level)
    {
        // Without a medal the emblem fills towards Copper; a reached level is shown in full
        // colour.
        var isFirst = level == SysAchievementLevel.None;
        ActiveIconImg.ShowMedal(achievement, isFirst ? SysAchievementLevel.Copper : level);
        IconImg.ShowMedal(achievement, SysAchievementLevel.None);
        Colour(isFirst ? achievement.FirstMedalProgress : 1);
        BannerImg.SetActive(false);
    }

    private void Colour(float share)
    {
        // A share of 0.25 leaves the grey picture at 0.75. At 0 only the grey one is active, at 1
        // only the coloured one.
        ActiveIconImg.Owner.SetActive(share > 0);
        IconImg.Owner.SetActive(share < 1);
        IconImg.Image.FillAmount = 1 - share;
    }
}
