/*
 * Fits the level screen to star play through the overrides that the screen calls. The start hides
 * the buttons this mode does without, each settled view locks the camera and asks for the next
 * tip, and an ignored drag over the model can bring up a hint about turning. RefreshGuide alone
 * decides when the drag guide shows, from the count of placed pieces and the manager's answer; a
 * time-out or the finished look hides it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.StarChallenge;

namespace Brenvale.Game.Puzzle;

/// <summary>A level of the star challenge, which names each next piece itself: no props, and hints for newcomers.</summary>
public sealed class ChallengeStarStrip : LevelStrip
{
    private const int PiecesWithGuide = 3;

    public SceneObject ChallengeStarGuideObj = null!;

    private int putPieceCount;
    private bool hasTimedOut;

    private static ChallengeStarManager Challenge => ChallengeStarManager.Instance;

    public override bool Serves(PlayKind kind) => kind is StarPlay && PuzzleManager.Instance.CurrentLevel != PuzzleName.Windmill;

    public override void OnLevelStart()
    {
        foreach (var button in new[] { Screen.ReplayBtn, Screen.UndoBtn, Screen.DrawingBtn }) button.Owner.SetActive(false);
        Screen.Stitching.OneClickStitchingBt.SetActive(false);
        Screen.TurnButtons.SetActive(false);
        RefreshGuide();
    }

    public override void OnPiecePlaced(bool isLevelFinish)
    {
        // Pieces count only while the guide is visible. The count is kept when the guide is
        // hidden, so a refresh after added time goes on from it.
        if (!ChallengeStarGuideObj.ActiveSelf) return;
        putPieceCount++;
        RefreshGuide();
    }

    public override void OnTimeAdded() => RefreshGuide();

    public override void OnFinishedLook() => ChallengeStarGuideObj.SetActive(false);

    public override void OnTimeOut()
    {
        hasTimedOut = true;
        ChallengeStarGuideObj.SetActive(false);
    }

    public override void OnViewSettled()
    {
        if (Screen.HasFinished || Screen.Auto.IsAssembling) return;
        Screen.SetCameraControls(false);
        PuzzleManager.Instance.Tips?.Ask();
    }

    public override void OnIgnoredDrag(Gesture gesture)
    {
        // Only the start of a gesture passes, so one drag adds one to the rotate count however
        // long it lasts.
        if (hasTimedOut || gesture.Phase != GesturePhase.Started) return;
        if (!Challenge.GetShowRotateTips() || !LevelScreen.IsOverModel(gesture)) return;
        Challenge.AddRotateCount(1);
        UIManager.Instance.ShowToast(Texts.Get(TextId.ChallengeStarTurnHint));
    }

    /// <summary>
    /// With a limit of 3 the guide survives the first and second piece and goes with the third, as
    /// 3 &lt; 3 is false.
    /// </summary>
    private void RefreshGuide() =>
        ChallengeStarGuideObj.SetActive(putPieceCount < PiecesWithGuide && Challenge.GetShowChallengeStarDragGuide());
}
