/*
 * Runs two lessons in turn, each with a flag in memory that says it is still due and a stored one
 * that keeps it from coming back. The number of placed pieces brings up the zoom hint; zooming
 * ends that lesson and schedules the drag hint. Moving the zoomed view ends the second lesson and
 * schedules the hint for the way back. OnZoom and GiveWay are called from outside, the rest
 * follows from signals.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Teaches zooming, moving the zoomed view and coming back from it, on one early level and once.</summary>
public sealed class BattleGestureGuide : LevelScreenPart<BattlePanel>
{
    private const float StepDelay = 2;

    // Zooming is taught once there is a model to look at, and only for a few pieces.
    private const int PiecesBeforeZoom = 3;
    private const int PiecesAfterZoom = 7;
    private bool isCanScaleSceneGuide;
    private bool isCanDragGuide;

    public SceneObject ScaleSceneGuide = null!;
    public SceneObject DragSceneGuide = null!;

    /// <summary>Praises, and points at the way back.</summary>
    public SceneObject BackModelPosition = null!;

    public void OnZoom(bool isZoomed)
    {
        FinishScaleGuide();
        // Drops a drag or way-back hint that is still waiting for its delay, since it would belong
        // to the previous zoom state.
        CancelCalls();
        DragSceneGuide.SetActive(false);
        BackModelPosition.SetActive(false);
        if (isZoomed && isCanDragGuide) CallLater(StartDragGuide, StepDelay);
    }

    /// <summary>The hints and the drawing share the place above the model.</summary>
    public void GiveWay()
    {
        // A zoom hint that has been on screen counts as taught when it gives way. One that was not
        // yet shown stays due, and so does the drag lesson.
        if (ScaleSceneGuide.ActiveSelf) FinishScaleGuide();
        DragSceneGuide.SetActive(false);
    }

    protected override void OnStart()
    {
        isCanScaleSceneGuide = IsDue(PlayerKeys.PinchGuideDone);
        isCanDragGuide = IsDue(PlayerKeys.DragGuideDone);
        this.Listen(Puzzle.FinishChanged, FinishScaleGuide);
        Screen.Tray.Changed.Add(RefreshScaleGuide);
        RefreshScaleGuide();
        var camera = Puzzle.CameraControl;
        if (camera != null)
            this.Listen(camera.ZoomMoved, FinishDragSceneGuide);
    }

    private static bool IsDue(StoredInt isDone) =>
        Puzzle.CurrentLevel == PuzzleName.DutchCottage && ModelZoom.IsOffered && !isDone.IsSet
        && !PlayerDataManager.Instance.GetFinishStatus(Puzzle.CurrentLevel);

    private void RefreshScaleGuide()
    {
        var placed = Screen.Tray.Pieces.Count - Screen.Tray.Left;
        // Must come before the hint is switched: it clears the flag, so the next line hides the
        // hint. With 10 pieces and 6 left, 4 are placed and the hint shows; with 3 left, 7 are
        // placed and the lesson is over for good.
        if (placed >= PiecesAfterZoom) FinishScaleGuide();
        ScaleSceneGuide.SetActive(isCanScaleSceneGuide && placed >= PiecesBeforeZoom && !Screen.Drawing.IsShown);
    }

    private void FinishScaleGuide()
    {
        if (!isCanScaleSceneGuide) return;
        isCanScaleSceneGuide = false;
        ScaleSceneGuide.SetActive(false);
        PlayerKeys.PinchGuideDone.IsSet = true;
    }

    private void StartDragGuide() => DragSceneGuide.SetActive(isCanDragGuide && !Screen.Drawing.IsShown);

    private void FinishDragSceneGuide()
    {
        // The signal comes with every move, but only the first one may store and report. If it
        // comes before the delayed drag hint, StartDragGuide finds the flag cleared and shows
        // nothing.
        if (!isCanDragGuide) return;
        isCanDragGuide = false;
        DragSceneGuide.SetActive(false);
        PlayerKeys.DragGuideDone.IsSet = true;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, (int)GuideIdType.CorePlayScale, 1);
        CallLater(DelayDragBackGuide, StepDelay);
    }

    private void DelayDragBackGuide() => BackModelPosition.SetActive(true);
}
