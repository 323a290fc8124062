/*
 * Follows the search that DeleteResourceDescPanel started and unlocks the delete button when it
 * ends. While the search runs, a repeated call animates the text; SizeKnown stops it. Deleting
 * replaces this panel with DeleteResourcePanel, unless there is nothing to delete.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Shows the search for downloaded models, then offers to delete them.</summary>
public sealed class DeleteResourceScanPanel : Component
{
    private const float DotSeconds = 0.4f;

    public Text FileNameText = null!;
    public Button DeleteBtn = null!;

    private int dots = 2;

    private static DeleteResourceManager Models => DeleteResourceManager.Instance;

    public void OnDeleteBtnCallBack()
    {
        if (Models.GetNeedDeleteModelCount() == 0)
        {
            Toast(TextId.DeleteNothing);
            return;
        }

        OnCancelBtnCallBack();
        Panels.ShowUI(GameState.DeleteResourcePanel);
    }

    public void OnCancelBtnCallBack() => Panels.HideUI(GameState.DeleteResourceScanPanel);

    protected override void OnStart()
    {
        var models = Models;
        this.Listen(models.SizeKnown, _ => ShowScanEndInfo());
        DeleteBtn.Interactable = false;
        // The search may have ended before this panel opened. The end is then shown directly
        // instead of waiting for the event.
        if (models.GetInCalculate()) CallLater(RepeatScanInfo, 0, every: DotSeconds);
        else ShowScanEndInfo();
    }

    /// <summary>
    /// Starting from 2, the dots run 3, 1, 2, 3 and so on, one step per call.
    /// </summary>
    private void RepeatScanInfo() => FileNameText.Text = Texts.Get(TextId.DeleteScanning) + new string('.', dots++ % 3 + 1);

    private void ShowScanEndInfo()
    {
        // Without this, the next repeat would overwrite the finished text.
        CancelCalls(RepeatScanInfo);
        FileNameText.Text = Texts.Get(TextId.DeleteScanFinished);
        DeleteBtn.Interactable = true;
    }
}
