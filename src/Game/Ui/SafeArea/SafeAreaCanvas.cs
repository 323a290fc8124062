using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Keeps the panels of a canvas out of a notch, and makes them a little smaller on tall screens.</summary>
public sealed class SafeAreaCanvas : Component
{
    /// <summary>False for a canvas that is the same on tall screens without a notch.</summary>
    public bool ShrinksOnTallScreens = true;

    private Vector2 referenceResolution;

    protected override void OnCreated()
    {
        if (Get<Canvas>() is null)
        {
            Destroy();
            return;
        }

        referenceResolution = Get<CanvasScaler>()?.Reference ?? default;
        SafeAreaController.Instance.PaddingChanged.Add(RefreshCanvas);
        RefreshCanvas();
    }

    protected override void OnDestroyed() => SafeAreaController.Instance.PaddingChanged.Remove(RefreshCanvas);

    private void RefreshCanvas()
    {
        var area = SafeAreaController.Instance;
        var hasEars = area.IsPhoneWithEars();
        if (!hasEars && !(ShrinksOnTallScreens && area.IsWideDevice())) return;

        // The paddings of opposite sides are the same.
        var padding = new Vector2(area.IPhoneXHorizontalPadding.left, area.IPhoneXVerticalPadding.top);
        Get<CanvasScaler>()?.Reference = referenceResolution + padding * 4 * area.DownScaleMultiplier;
        if (hasEars) Get<Canvas>()!.Margin = padding;
    }
}
