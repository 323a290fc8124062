using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Keeps all that is in a canvas out of a notch, and makes it a little smaller on tall screens.</summary>
public sealed class SafeAreaCanvas : Component
{
    private CanvasScaler? scaler;
    private Vector2 referenceResolution;
    private UiRect? safeAreaRect;

    protected override void OnCreated()
    {
        if (Get<Canvas>() is null)
        {
            Destroy();
            return;
        }

        scaler = Get<CanvasScaler>();
        referenceResolution = scaler.OrNone()?.Reference ?? default;
        SafeAreaController.Instance.SafeAreaInitDoneEvent += RefreshAgain;
        RefreshCanvas();
    }

    protected override void OnDestroyed() => SafeAreaController.Instance.SafeAreaInitDoneEvent -= RefreshAgain;

    private void RefreshAgain()
    {
        SafeAreaController.Instance.SafeAreaInitDoneEvent -= RefreshAgain;
        RefreshCanvas();
    }

    private void RefreshCanvas()
    {
        var area = SafeAreaController.Instance;
        var (left, right) = area.iPhoneXHorizontalPadding;
        var (top, bottom) = area.iPhoneXVerticalPadding;
        var hasEars = area.IsPhoneWithEars();
        if (!hasEars && !area.IsWideDevice()) return;

        if (scaler != null)
            scaler.Reference = referenceResolution + new Vector2(left + right, top + bottom) * 2 * area.DownScaleMultiplier;
        if (hasEars) (safeAreaRect = safeAreaRect.OrNone() ?? MoveIntoSafeArea()).Fill(left, bottom, right, top);
    }

    private UiRect MoveIntoSafeArea()
    {
        var content = Owner.Children.ToArray();
        var safeArea = new SceneObject("SafeArea", Owner).Add<UiRect>();
        safeArea.Fill();
        foreach (var child in content) child.SetParent(safeArea.Owner);
        return safeArea;
    }
}
