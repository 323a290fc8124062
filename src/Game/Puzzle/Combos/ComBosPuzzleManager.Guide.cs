/*
 * Decides when the guide to burning mode is due, and remembers in the user data whether it was
 * finished. AddPieceCount may already have set IsGuide when the gauge filled; CheckGuideTrigger
 * then raises GuideStarted.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>The guide to burning mode, which comes with the first full gauge.</summary>
public sealed partial class ComBosPuzzleManager
{
    private const string GuideFinishedKey = "Guide_CombosPopFinishVal";

    /// <summary>The guide is due or on screen, which stops every clock.</summary>
    public bool IsGuide;

    public Signal GuideStarted { get; } = new();

    public bool GetPopGuideIsFinish() => UserDataManager.Instance.GetInt(GuideFinishedKey) == 1;

    public void SetPopGuideFinishVal(int val) => UserDataManager.Instance.SetInt(GuideFinishedKey, val);

    /// <summary>
    /// Does not store the finish itself, so each call in normal mode with a full gauge raises the
    /// signal again until SetPopGuideFinishVal(1).
    /// </summary>
    public void CheckGuideTrigger()
    {
        if (mode != ComBosMode.NormalMode || GetPopGuideIsFinish() || !CanTriggerBurnCount()) return;
        IsGuide = true;
        GuideStarted.Raise();
    }

    /// <summary>
    /// A backslash followed by n in the stored text becomes a real line break.
    /// </summary>
    public void ShowCombosPopGuide(int step, SceneObject mask, Action callback, Vector3 handpos, bool isHideHand, int msgId) =>
        GuideMgr.Instance.Show(GameState.GuideForcePanel, UIGroup.FIRST, new GuideStep("Guide_CombosPop", step, callback)
        {
            Target = mask,
            Message = Texts.Get(msgId).Replace("\\n", "\n", StringComparison.Ordinal),
            DialogHeight = GuideMgr.DialogH,
            TypingInterval = 0.03f,
            ShowsHead = true,
            HandPosition = handpos,
            HidesHand = isHideHand,
        });
}
