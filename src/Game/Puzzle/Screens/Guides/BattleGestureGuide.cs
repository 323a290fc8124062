using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Teaches zooming, moving the zoomed view and coming back from it, on one early level and once.</summary>
public sealed class BattleGestureGuide : LevelScreenPart<battlePanel>
{
    private const float StepDelay = 2;

    // Zooming is taught once there is a model to look at, and only for a few pieces.
    private const int PiecesBeforeZoom = 3;
    private const int PiecesAfterZoom = 7;
    private bool isCanScaleSceneGuild;
    private bool isCanDragGuider;

    public SceneObject scaleSceneGuilder = null!;
    public SceneObject dragSceneGuilder = null!;

    /// <summary>Praises, and points at the way back.</summary>
    public SceneObject backModelPostion = null!;

    public void OnZoom(bool isZoomed)
    {
        FinishScaleGuid();
        CancelCalls();
        dragSceneGuilder.SetActive(false);
        backModelPostion.SetActive(false);
        if (isZoomed && isCanDragGuider) CallLater(StartDragGuid, StepDelay);
    }

    /// <summary>The hints and the drawing share the place above the model.</summary>
    public void GiveWay()
    {
        if (scaleSceneGuilder.ActiveSelf) FinishScaleGuid();
        dragSceneGuilder.SetActive(false);
    }

    protected override void OnStart()
    {
        isCanScaleSceneGuild = IsDue(PlayerKeys.PinchGuideDone);
        isCanDragGuider = IsDue(PlayerKeys.DragGuideDone);
        this.Listen(Puzzle.refreshPuzzleFinish, FinishScaleGuid);
        Screen.Tray.Changed.Add(RefreshScaleGuid);
        RefreshScaleGuid();
        var camera = Puzzle.cameraControl;
        if (camera != null)
            this.Listen(camera.OnSLCameraTwoFingerMove, (int _) => FinishDragSceneGuid());
    }

    private static bool IsDue(StoredInt isDone) =>
        Puzzle.currentLevel == PuzzleName.DutchCottage && ModelZoom.IsOffered && !isDone.IsSet
        && !PlayerDataManager.Instance.GetFinishStatus(Puzzle.currentLevel);

    private void RefreshScaleGuid()
    {
        var placed = Screen.Tray.Pieces.Count - Screen.Tray.Left;
        if (placed >= PiecesAfterZoom) FinishScaleGuid();
        scaleSceneGuilder.SetActive(isCanScaleSceneGuild && placed >= PiecesBeforeZoom && !Screen.Drawing.IsShown);
    }

    private void FinishScaleGuid()
    {
        if (!isCanScaleSceneGuild) return;
        isCanScaleSceneGuild = false;
        scaleSceneGuilder.SetActive(false);
        PlayerKeys.PinchGuideDone.IsSet = true;
    }

    private void StartDragGuid() => dragSceneGuilder.SetActive(isCanDragGuider && !Screen.Drawing.IsShown);

    private void FinishDragSceneGuid()
    {
        if (!isCanDragGuider) return;
        isCanDragGuider = false;
        dragSceneGuilder.SetActive(false);
        PlayerKeys.DragGuideDone.IsSet = true;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, (int)GuideIdType.CorePlayScale, 1);
        CallLater(DelayDragBackGuid, StepDelay);
    }

    private void DelayDragBackGuid() => backModelPostion.SetActive(true);
}
