/*
 * Counts taps on a hidden spot and then swaps it for buttons that drive the level's tips. Each
 * button goes through Step, which notes the kind of slot and whether to go on, then calls Auto.
 * Other code reads these choices through GetIsRight and HandleNextStep.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// A developer's aid for recording footage: seven taps on a hidden spot reveal buttons that let the level assemble itself.
/// </summary>
public sealed class RecordingPanel : Component, IRecordingPanel
{
    private const int TapsToReveal = 7;
    private const float GradedStepSeconds = 2;

    public SceneObject Layout = null!;
    public SceneObject StartRecording = null!;
    public Button AutoOneBtn = null!;

    private int taps;
    private bool isRight = true;
    private bool isContinuous;

    public bool GetIsRight() => isRight;

    public bool GetIsSuCai() => Layout.IsActive;

    public void HandleNextStep()
    {
        // The chain feeds itself, since this call sets isContinuous again; either single-step
        // button clears it and so stops the chain.
        if (isContinuous) OnClickAutoPuzzleFinish();
    }

    private void OnClickSuCaiCallBack()
    {
        // ShowButtons resets the count, so after a cancel it takes seven new taps.
        if (++taps == TapsToReveal) ShowButtons(true);
    }

    private void OnClickCancelBtnCallBack() => ShowButtons(false);

    private void OnClickAutoPuzzleFinish() => Step(toRightSlot: true, goesOn: true);

    private void OnClickPuzzleOneError() => Step(toRightSlot: false, goesOn: false);

    private void OnClickPuzzleOne()
    {
        Step(toRightSlot: true, goesOn: false);
        // In graded levels the button rests for 2 seconds after a step; elsewhere it can be
        // pressed again at once.
        if (!PuzzleManager.Instance.Kind.IsGraded) return;
        AutoOneBtn.Interactable = false;
        CallLater(() => AutoOneBtn.Interactable = true, GradedStepSeconds);
    }

    private void Step(bool toRightSlot, bool goesOn)
    {
        (isRight, isContinuous) = (toRightSlot, goesOn);
        PuzzleManager.Instance.Tips?.Auto();
    }

    private void ShowButtons(bool isShown)
    {
        taps = 0;
        Layout.SetActive(isShown);
        StartRecording.SetActive(!isShown);
    }
}
