using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Leads a combo run from a finished level to the next one, past failed downloads, and at its end to the result.</summary>
public sealed class CombosRun : Component
{
    private const float NextLevelSeconds = 0.8f;
    private const float LastLevelSeconds = 1;

    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void SendResult() => Combos.SendRequestResultData();

    protected override void OnCreated()
    {
        this.Listen<NetReply<CombosPopResultsSyncData>>(
            h => CombosPopManager.Instance.ResultReceived += h, h => CombosPopManager.Instance.ResultReceived -= h, OnResult);
        this.Listen(h => PuzzleManager.Instance.onCombosChangeLevel += h, h => PuzzleManager.Instance.onCombosChangeLevel -= h,
            () => StartRoutine(ChangeLevel()));
        this.Listen(h => PuzzleManager.Instance.onExitCombosMode += h, h => PuzzleManager.Instance.onExitCombosMode -= h, SendResult);
        this.Listen(() => ref AssetProvider.DownLoadCancel, () => OfferRetry(TextId.CombosDownloadCancelled));
        this.Listen(() => ref AssetProvider.OnNetWorkErrorAction, () => OfferRetry(TextId.NoNetwork));
        this.Listen(() => ref AssetProvider.DownLoadFailedFinish, OnDownloadFailed);
    }

    private static IEnumerator ChangeLevel()
    {
        if (Combos.IsCompleted())
        {
            yield return Wait.Seconds(LastLevelSeconds);
        }
        else
        {
            yield return Wait.Seconds(NextLevelSeconds);
            Ui.ShowUI(GameState.CombosPopNextLevelPanel, UIGroup.SECOND);
            LevelSounds.Play("stage");
            yield return Wait.Seconds(NextLevelSeconds);
        }

        Ui.HideUI(GameState.CombosPopNextLevelPanel);
        GameApp.State.ActiveState(StateName.ChangeLevelState);
    }

    private static void StartNextLevel() => Combos.StartPuzzle(Combos.GetChallegeLevel());

    private static void Ask(int question, int yes, int no, Action onYes, Action onNo) =>
        Ui.ShowCommonDialog(CommonDialogEnumType.YesAndNo, Texts.Get(yes), Texts.Get(no), Texts.Get(question), onYes, onNo);

    /// <summary>A lost result is sent again, as its entry was paid; a refused one ends the run.</summary>
    private static void OnResult(NetReply<CombosPopResultsSyncData> reply)
    {
        if (reply.IsRefused)
        {
            ActivityDialogs.Tell(Texts.Failure(reply.Code), Combos.Leave);
            return;
        }

        if (!reply.IsOk)
        {
            Ui.ShowCommonDialog(
                CommonDialogEnumType.OnlyYes, Texts.Get(TextId.Retry), bodyInfoText: Texts.Get(TextId.NoConnection),
                    onClickYes: reply.SendAgain);
            return;
        }

        // Many pieces in a row leave grades that have not been shown yet.
        BroadCastManager.Instance.Forget(BroadCastType.Combos);
        BroadCastManager.Instance.HideCurBroadUI();
        Ui.HideUI(GameState.CommonDialog);
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, reply.Data);
    }

    private void OfferRetry(int question) => Ask(question, TextId.Retry, TextId.Cancel, StartNextLevel, AskToEnd);

    private void AskToEnd() => Ask(TextId.CombosEndRunQuestion, TextId.DialogOk, TextId.DialogCancel, SendResult, StartNextLevel);

    private void OnDownloadFailed(PuzzleName level)
    {
        if (level != PuzzleName.None && level == Combos.GetChallegeLevel()) AskToEnd();
    }
}
