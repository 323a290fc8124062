using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Teaches zooming, moving the zoomed view and coming back from it, on one early level and once a device.</summary>
public sealed class BattleGestureGuide : LevelScreenPart<battlePanel>
{
    private const string ScaleKey = "IsHandFinishScaleSceneGuild";
    private const string DragKey = "IsHandFinishDragSceneGuild";
    private const float StepDelay = 2;
    private bool isCanDragGuider;

    public SceneObject scaleSceneGuilder = null!;
    public SceneObject dragSceneGuilder = null!;

    /// <summary>Praises, and points at the way back.</summary>
    public SceneObject backModelPostion = null!;

    private static Settings Settings => App.Current.Get<Settings>();

    public void FinishScaleGuid()
    {
        if (!scaleSceneGuilder.ActiveSelf) return;
        scaleSceneGuilder.SetActive(false);
        Settings.Set(ScaleKey, 1);
    }

    public void OnZoom(bool isZoomed)
    {
        FinishScaleGuid();
        CancelCalls();
        dragSceneGuilder.SetActive(false);
        backModelPostion.SetActive(false);
        if (isZoomed && isCanDragGuider) CallLater(StartDragGuid, StepDelay);
    }

    protected override void OnStart()
    {
        scaleSceneGuilder.SetActive(IsDue(ScaleKey));
        isCanDragGuider = IsDue(DragKey);
        this.Listen(() => ref Puzzle.refreshPuzzleFinish, FinishScaleGuid);
        var camera = Puzzle.cameraControl;
        if (camera != null) this.Listen(() => ref camera.OnSLCameraTwoFingerMove, (int _) => FinishDragSceneGuid());
    }

    private static bool IsDue(string key) =>
        Puzzle.currentLevel == PuzzleName.DutchCottage && ModelZoom.IsOffered && Settings.GetInt(key, 0) != 1
        && !PlayerDataManager.Instance.GetFinishStatus(Puzzle.currentLevel);

    private void StartDragGuid() => dragSceneGuilder.SetActive(isCanDragGuider);

    private void FinishDragSceneGuid()
    {
        if (!isCanDragGuider) return;
        isCanDragGuider = false;
        dragSceneGuilder.SetActive(false);
        Settings.Set(DragKey, 1);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, (int)GuideIdType.CorePlayScale, 1);
        CallLater(DelayDragBackGuid, StepDelay);
    }

    private void DelayDragBackGuid() => backModelPostion.SetActive(true);
}
