using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Progress;

/// <summary>Shows a medal or a pin in its image. Medals are installed; a pin is blank until the picture cache has it.</summary>
public sealed class AchievementPicture : Component
{
    private const string Sheet = "achievements/";

    private string? wantedPin;

    public Image Image => Get<Image>()!;

    private static SecondWorldManager Cache => SecondWorldManager.Instance;

    public void ShowMedal(SysAchievement achievement, SysAchievementLevel level) =>
        ShowMedal(achievement.GetIconNameBySysAchievementLevel(level));

    public void ShowMedal(string name)
    {
        (wantedPin, Image.Sprite) = (null, Resources.Load<Sprite>(Sheet + name));
        Image.Color = Color.White;
    }

    public void ShowPin(CityAchievement city, bool isGray = false)
    {
        wantedPin = isGray ? city.Icon + "_gray" : city.Icon;
        Image.Color = BundlePicture.LightOf(wantedPin);
        Image.Sprite = Cache.LevelSpDic.GetValueOrDefault(wantedPin) ?? Resources.Load<Sprite>(Sheet + "pin_blank");
        Cache.SetCitySpList(wantedPin);
    }

    protected override void OnCreated() =>
        this.Listen(Cache.PictureLoaded, OnLoaded);

    // The pin may have arrived while this was inactive and not yet listening.
    protected override void OnEnabled()
    {
        if (wantedPin is not null) Cache.SetCitySpList(wantedPin);
    }

    private void OnLoaded(string name)
    {
        if (name == wantedPin) Image.Sprite = Cache.LevelSpDic[name];
    }
}
