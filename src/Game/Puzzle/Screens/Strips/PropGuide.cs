using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The forced guide step that introduces an activity's prop. Who owns none is shown its button, but must not be led into a purchase.
/// </summary>
internal static class PropGuide
{
    public static void Show(GuideIdType guide, SceneObject button, int message, Action onClose) =>
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(guide, 1, Texts.Get(message), onClose) with
        {
            Target = button,
            DialogPosition = new(0, -30, 0),
        });
}
