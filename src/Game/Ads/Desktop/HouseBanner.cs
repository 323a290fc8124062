using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The still that stands in for a banner, at the lower edge of the screen.</summary>
public sealed class HouseBanner : Component
{
    private Action onClick = null!;

    public static SceneObject Show(Action onClick)
    {
        var banner = Resources.Load<SceneObject>("prefab/UI/Ad/HouseBanner")!.Copy();
        banner.IsKept = true;
        banner.Get<HouseBanner>()!.onClick = onClick;
        return banner;
    }

    private void OnClick() => onClick();
}
