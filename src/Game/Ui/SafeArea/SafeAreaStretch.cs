/*
 * Stretches its rectangle at creation if the phone already counts as notched, then follows padding
 * changes; otherwise it waits for the notch report, which either stretches it or destroys the
 * component.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Makes a rectangle end below a notch. Without one it leaves everything as it was drawn.</summary>
public sealed class SafeAreaStretch : Component
{
    private NotchScreenManager notch = null!;

    protected override void OnCreated()
    {
        var area = SafeAreaController.Instance;
        notch = NotchScreenManager.Instance;
        // Before the report has come, a negative check is not final, so the component stays to
        // hear it.
        if (!area.IsPhoneWithEars() && notch.HadCallback)
        {
            Destroy();
            return;
        }

        notch.NotchKnown.Add(OnNotchKnown);
        if (!area.IsPhoneWithEars()) return;
        StretchArea();
        area.PaddingChanged.Add(StretchArea);
    }

    protected override void OnDestroyed()
    {
        notch.NotchKnown.Remove(OnNotchKnown);
        SafeAreaController.Instance.PaddingChanged.Remove(StretchArea);
    }

    private void OnNotchKnown(bool hasNotch, string notchRectsInfo)
    {
        // A negative report alone doesn't remove it, as a phone recognised by its model still has
        // ears.
        if (hasNotch) StretchArea();
        else if (!SafeAreaController.Instance.IsPhoneWithEars()) Destroy();
    }

    private void StretchArea()
    {
        var area = SafeAreaController.Instance;
        if (area.IsPhoneWithEars())
            Rect?.Fill(-area.IPhoneXHorizontalPadding.left, 0, -area.IPhoneXHorizontalPadding.right, area.IPhoneXVerticalPadding.top);
    }
}
