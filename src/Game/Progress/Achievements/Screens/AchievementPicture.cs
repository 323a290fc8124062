using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Progress;

/// <summary>Shows a medal or a pin in its image. Medals are installed; each pin is a bundle, held while it is shown.</summary>
public sealed class AchievementPicture : Component
{
    private const string Sheet = "achievements/";

    private BundlePicture? bundle;

    public Image Image => Get<Image>()!;

    private BundlePicture Bundle => bundle ??= new(Image, Resources.Load<Sprite>(Sheet + "pin_blank"));

    public void ShowMedal(SysAchievement achievement, SysAchievementLevel level) =>
        ShowMedal(achievement.GetIconNameBySysAchievementLevel(level));

    public void ShowMedal(string name)
    {
        Bundle.Release();
        (Image.Sprite, Image.Alpha) = (Resources.Load<Sprite>(Sheet + name), 1);
    }

    public void ShowPin(CityAchievement city, bool isGray = false) => Bundle.Show(isGray ? city.Icon + "_gray" : city.Icon);

    protected override void OnDestroyed() => bundle?.Release();
}
