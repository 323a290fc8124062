using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>Shows guide steps that point at something on a home screen.</summary>
internal static class HomeGuide
{
    /// <summary>Where the dialog of most steps stands.</summary>
    public static readonly Vector3 Lowered = new(0, -30, 0);

    public static Vector3 HandAt(SceneObject target) =>
        new(GetScreenPositionFromUI.GetScreenPosition(target, UIManager.Instance.UiCanvasList[(int)UIGroup.FIRST]), 0);

    /// <summary>A step in which the guide character points at the target. It is forced, except on the way back to the cities.</summary>
    public static void Point(GuideIdType type, int step, SceneObject target, Action onTap, Vector3 dialog = default, string message = "") =>
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(type, step, message, onTap) with
        {
            Target = target,
            DialogPosition = dialog,
            HandPosition = HandAt(target),
            IsUnforced = type is GuideIdType.PageBack1 or GuideIdType.PageBack2 or GuideIdType.KitBackPath,
        });

    /// <summary>A forced step with a typed message.</summary>
    public static void Explain(GuideIdType type, int step, SceneObject target, Action onTap, int textId, bool hasHead,
        Sprite? head = null) =>
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(type, step, Texts.Get(textId), onTap) with
        {
            Target = target,
            DialogPosition = Lowered,
            HandPosition = HandAt(target),
            ShowsHead = hasHead,
            HeadSprite = head,
        });

    /// <summary>Leaves a tab screen for the world choice, which goes on with the guide.</summary>
    public static void ContinueOnWorldChoice(GameState from, GuideIdType type)
    {
        HomeUi.Close(from);
        HomeUi.Open<WorldChoicePanel>(GameState.WorldChoicePanel).OrNone()?.SetFromGuideIdType(type);
    }

    /// <summary>The step of the mystery guide that points at the target, if that guide is due; gives the kind of that guide.</summary>
    public static MysteryGuideType PointToMystery(int step, SceneObject target, Action onTap)
    {
        var mystery = MysteryManager.Instance;
        if (!mystery.IsMysteryGuideCanShowAndGetType(out var type)) return MysteryGuideType.None;
        mystery.ShowMysteryGuideDialog(type, step, HandAt(target), false, target, onTap);
        return type;
    }
}
