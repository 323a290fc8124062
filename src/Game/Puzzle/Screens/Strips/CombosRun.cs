/*
 * Steers a combo run by events of the puzzle manager and the asset provider. A continued run goes
 * through ChangeLevel, which pauses, announces the next level if there is one and switches the
 * game state; an ended run requests its result, and the reply arrives in OnResult. Failed
 * downloads lead to dialogs whose choices start the level again or end the run, with isAsking
 * shared between them so that they do not pile up.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Leads a combo run from a finished level to the next one, past failed downloads, and at its end to the result.</summary>
public sealed class CombosRun : Component
{
    private const float NextLevelSeconds = 0.8f;
    private const float LastLevelSeconds = 1;

    /// <summary>One failed download can be told by several events.</summary>
    private bool isAsking;

    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void SendResult() => Combos.SendRequestResultData();

    protected override void OnCreated()
    {
        this.Listen(CombosPopManager.Instance.ResultReceived, OnResult);
        this.Listen(PuzzleManager.Instance.RunContinued, () => StartRoutine(ChangeLevel()));
        this.Listen(PuzzleManager.Instance.RunEnded, SendResult);
        this.Listen(AssetProvider.DownloadCancelled, () => OfferRetry(TextId.CombosDownloadCancelled));
        this.Listen(AssetProvider.ConnectionFailed, () => OfferRetry(TextId.NoNetwork));
        this.Listen(AssetProvider.DownloadFailed, OnDownloadFailed);
    }

    /// <summary>
    /// With levels left this takes 0.8 seconds before the panel and 0.8 with it, 1.6 in all. A
    /// completed run waits 1 second and shows no panel.
    /// </summary>
    private static IEnumerator ChangeLevel()
    {
        if (Combos.IsCompleted())
        {
            yield return Wait.Seconds(LastLevelSeconds);
        }
        else
        {
            yield return Wait.Seconds(NextLevelSeconds);
            DropGrades();
            Ui.ShowUI(GameState.CombosPopNextLevelPanel, UIGroup.SECOND);
            LevelSounds.Play("stage");
            yield return Wait.Seconds(NextLevelSeconds);
        }

        Ui.HideUI(GameState.CombosPopNextLevelPanel);
        GameApp.State.ActiveState(StateName.ChangeLevelState);
    }

    /// <summary>Many pieces in a row leave grades that have not been shown yet.</summary>
    private static void DropGrades()
    {
        BroadCastManager.Instance.Forget(BroadCastType.Combos);
        BroadCastManager.Instance.HideCurBroadUI();
    }

    private void StartNextLevel()
    {
        // Cleared before the start, so that a new failure of the same level can be asked about
        // again.
        isAsking = false;
        Combos.StartPuzzle(Combos.GetChallengeLevel());
    }

    /// <summary>A lost result is sent again, as its entry was paid; a refused one ends the run.</summary>
    private static void OnResult(NetReply<CombosPopResultsSyncData> reply)
    {
        // Refusal is tested before the general failure, so that it leads to leaving and not to an
        // offer to send again.
        if (reply.IsRefused)
        {
            ActivityDialogs.Tell(Texts.Failure(reply.Code), Combos.Leave);
            return;
        }

        if (!reply.IsOk)
        {
            RequestDialogs.Tell(Texts.Get(TextId.NoConnection), reply.SendAgain, Texts.Get(TextId.Retry));
            return;
        }

        DropGrades();
        Ui.HideUI(GameState.CommonDialog);
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, reply.Data);
    }

    private void OfferRetry(int reason)
    {
        if (isAsking) return;

        isAsking = true;
        RequestDialogs.AskToRetry(reason, StartNextLevel, AskToEnd);
    }

    /// <summary>
    /// Sets the flag itself, since OnDownloadFailed comes here without passing OfferRetry. Its
    /// second choice goes back to StartNextLevel, so the player moves between trying and ending
    /// until one of them works out.
    /// </summary>
    private void AskToEnd()
    {
        isAsking = true;
        RequestDialogs.Ask(Texts.Get(TextId.CombosEndRunQuestion), EndRun, StartNextLevel);
    }

    private void EndRun()
    {
        isAsking = false;
        SendResult();
    }

    private void OnDownloadFailed(PuzzleName level)
    {
        // Only the level that the run is waiting for matters; a failed download of another level
        // must not interrupt play.
        if (!isAsking && level != PuzzleName.None && level == Combos.GetChallengeLevel()) AskToEnd();
    }
}
