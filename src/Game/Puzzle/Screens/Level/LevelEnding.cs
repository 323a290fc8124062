using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>The two ways off the level screen: to the result of a finished level, and out of an unfinished one.</summary>
public sealed class LevelEnding : LevelScreenPart<BattlePanel>
{
    private ResultScreen? result;

    public SceneObject SkipButton = null!;

    private static UIManager Ui => UIManager.Instance;

    public void ShowFinishedLook()
    {
        Screen.FinishHide.Owner.SetActive(false);
        Screen.CloseBattleBtn.Owner.SetActive(false);
        Screen.ReplayBtn.Owner.SetActive(false);
        Screen.Header.ShowCounter(false);
        Screen.Drawing.Hide();
        foreach (var strip in Screen.Strips) strip.OnFinishedLook();
        result = Puzzle.Kind.Result;
        if (result.Delay > 0) AwaitResult(result);
        else ShowResult();
    }

    /// <summary>A level that is finished or finishing by itself can't be left here, since its result pays the coins.</summary>
    public void Exit()
    {
        if (Screen.Auto.IsAssembling || Screen.AutoFinish.IsPaying) return;

        // A piece that help is flying has been paid for, and may be the last.
        Screen.Held.EndFlight();
        if (Screen.HasFinished) return;
        if (Ui.IsOpenPanel(GameState.AutoFinishGuidePanel) || Ui.IsOpenPanel(GameState.GuideForcePanel)) return;
        Screen.Held.Drop(mayPlace: false);
        if (!Screen.Timed.TakesExit() && !Screen.Strips.Any(strip => strip.TakesExit())) Leave();
    }

    private void AwaitResult(ResultScreen next)
    {
        DeviceManager.Instance.SetShadowStatus(true);
        Screen.Header.ShowDescription(next.IsDescribed);
        SkipButton.SetActive(next.CanSkip);

        // The fade still covers the screen, so nobody sees the pause.
        if (!next.KeepsLevel) UIManager.Prepare(next.Panel);
        CallLater(ShowResult, next.Delay);
    }

    private void ShowResult()
    {
        CancelCalls(ShowResult);
        SkipButton.SetActive(false);

        // The praise for the last piece would lie over the result.
        BroadCastManager.Instance.HideCurBroadUI();
        if (result is not { KeepsLevel: true }) Ui.HideUI(GameState.BattleUI);
        Ui.ShowUI(result!.Panel);
    }

    private void Leave()
    {
        Screen.Clock.Stop();
        Puzzle.Kind.OnGivenUp(Puzzle.CurrentLevel);
        Puzzle.ExitBattle();
        GuideHelper.Instance.Hints.ResetBattleGuideData();
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUI(GameState.Loading);
    }
}
