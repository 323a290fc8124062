using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>One tab of the bottom bar.</summary>
public sealed class BottomTab : Component
{
    private const float IconRise = 14;
    private const float LabelRise = 5;
    private const float RiseTime = 0.08f;

    public SceneObject Mark = null!;
    public Image Icon = null!;
    public Text Label = null!;
    public SceneObject Lock = null!;
    public RedDot RedDot = null!;

    /// <summary>Marks this as the tab of the screen that is shown.</summary>
    public void Select(Color labelColor)
    {
        if (Mark.ActiveSelf) return;
        Get<Button>()!.Interactable = false;
        Mark.SetActive(true);
        RedDot.Owner.SetActive(false);
        Label.Color = labelColor;
        Animate.Scale(Icon.Owner, 1, RiseTime);
        Lift(Icon.Rect!, IconRise);
        Lift(Label.Rect!, LabelRise);
    }

    /// <summary>Shows the red dot, if this is not the tab of the screen that is shown: there, each entrance has its own.</summary>
    public void ShowRedDot(bool isNeeded, bool isPrize = true) => RedDot.Show(isNeeded && !Mark.ActiveSelf, isPrize);

    public void SetLocked(bool isLocked)
    {
        Lock.SetActive(isLocked);
        Icon.Material = isLocked ? new Material("Custom/UI-Gray") : null;
    }

    private static void Lift(UiRect rect, float rise) => Animate.Place(rect, rect.AnchoredPosition + new Vector2(0, rise), RiseTime);
}
