using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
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

    /// <summary>Sends again whenever the player confirms that there was no network.</summary>
    public void SendResult() => Combos.SendRequestResultData(SendResult);

    protected override void OnCreated()
    {
        this.Listen(() => ref CombosPopManager.Instance.OnCombosPopResultsSyncResDataAction, OnResult);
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

    private void OfferRetry(int question) => Ask(question, TextId.Retry, TextId.Cancel, StartNextLevel, AskToEnd);

    private void AskToEnd() => Ask(TextId.CombosEndRunQuestion, TextId.DialogOk, TextId.DialogCancel, SendResult, StartNextLevel);

    private void OnDownloadFailed(PuzzleName level)
    {
        if (level != PuzzleName.None && level == Combos.GetChallegeLevel()) AskToEnd();
    }

    private void OnResult(RemoteCallBackState state, CombosPopResultsSyncResData? reply)
    {
        if (state != RemoteCallBackState.SUCCESS || reply is not { code: 0 })
        {
            Ui.ShowCommonDialog(
                CommonDialogEnumType.OnlyYes, Texts.Get(TextId.Retry), bodyInfoText: Texts.Get(TextId.NoConnection),
                    onClickYes: SendResult);
            return;
        }

        Ui.HideUI(GameState.CommonDialog);
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, reply.data);
    }
}
