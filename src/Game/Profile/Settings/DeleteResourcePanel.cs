/*
 * Drives the deletion of downloaded models and shows its progress. OnStart subscribes to the
 * manager, then schedules the deletion with a short delay. The manager reports each file until the
 * last one, or a cancellation, and both ends lead to ShowDeleteFileInfo, which closes the panel
 * and asks the player to quit if anything was deleted.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Deletes the downloaded models. Once one is gone, the game must be started again.</summary>
public sealed class DeleteResourcePanel : Component
{
    /// <summary>
    /// These three are the steps sent by Report.
    /// </summary>
    private const int Opened = 1;
    private const int Finished = 2;
    private const int Cancelled = 3;

    public Text FileCountText = null!;
    public Image Fill = null!;

    private static DeleteResourceManager Models => DeleteResourceManager.Instance;

    public void OnCancelBtnCallBack()
    {
        Report(Cancelled);
        // Cancelling during the initial delay must also drop the waiting call, or the deletion
        // would begin after the player had refused it.
        CancelCalls(StartDeleting);
        Models.CancelDelete();
    }

    protected override void OnStart()
    {
        var models = Models;
        models.FileDeleted.Add(OnFileDeleted);
        models.Cancelled.Add(OnCancelled);
        FileCountText.Text = $"0/{models.GetNeedDeleteModelCount()}";
        CallLater(StartDeleting, 1);
        Report(Opened);
    }

    protected override void OnDestroyed()
    {
        // The handlers were added directly to the manager, so they are removed by hand here.
        // OrNone allows for a manager that is already gone.
        Models.OrNone()?.FileDeleted.Remove(OnFileDeleted);
        Models.OrNone()?.Cancelled.Remove(OnCancelled);
    }

    private static void Report(int step) => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_delte_model, step, 1);

    private static void ShowDeleteFileInfo(int deleted)
    {
        Panels.HideUI(GameState.DeleteResourcePanel);
        // With nothing deleted the game can go on, so no dialog asks the player to quit.
        if (deleted == 0) return;

        Panels.ShowDialog(new(Texts.Get(TextId.DeleteResult, deleted))
        {
            YesText = Texts.Get(TextId.AccountQuit),
            OnYes = App.Current.Quit,
            BodyHeight = 150,
        });
    }

    private void StartDeleting() => Models.DeleteModelFile();

    private void OnCancelled(int deleted, int total) => ShowDeleteFileInfo(deleted);

    /// <summary>
    /// After 3 of 12 files the text reads "3/12" and the bar is at 0.25; the cast keeps the
    /// division from being rounded down to 0. Only the call for the last file goes on to report and
    /// close.
    /// </summary>
    private void OnFileDeleted(string fileName, int deleted, int total)
    {
        (FileCountText.Text, Fill.FillAmount) = ($"{deleted}/{total}", deleted / (float)total);
        if (deleted < total) return;

        Report(Finished);
        ShowDeleteFileInfo(deleted);
    }
}
