/*
 * Puts a still picture where a network's banner would be: Show copies the prefab, hands it the
 * click callback and pins it to the point that AnchorOf works out.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The still that stands in for a banner.</summary>
public sealed class HouseBanner : Component
{
    public SceneObject Banner = null!;

    private Action onClick = null!;

    public static SceneObject Show(BannerPosition position, Action onClick)
    {
        var banner = Resources.Load<SceneObject>("prefab/UI/Ad/HouseBanner")!.Copy();
        banner.IsKept = true;
        var still = banner.Get<HouseBanner>()!;
        still.onClick = onClick;
        var rect = still.Banner.Rect!;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = AnchorOf(position);
        rect.AnchoredPosition = Vector2.Zero;
        return banner;
    }

    /// <summary>
    /// Values without an arm of their own count row by row, three to a row: 8 is column 2, row 2,
    /// and gives (1, 0).
    /// </summary>
    private static Vector2 AnchorOf(BannerPosition position) => position switch
    {
        BannerPosition.Centered => new(0.5f, 0.5f),
        BannerPosition.CenterLeft => new(0, 0.5f),
        _ => new((int)position % 3 / 2f, 1 - (int)position / 3 / 2f),
    };

    private void OnClick() => onClick();
}
