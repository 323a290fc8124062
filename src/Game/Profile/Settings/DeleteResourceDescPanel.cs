/*
 * Starts the search for downloaded models as soon as the explanation opens, so that it may be done
 * by the time the player continues. Continuing leads to the scan panel, while closing stops the
 * search.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Explains the deletion of downloaded models, and meanwhile looks for them.</summary>
public sealed class DeleteResourceDescPanel : Component
{
    private bool isCalculateEnd;

    private static DeleteResourceManager Models => DeleteResourceManager.Instance;

    public void OnContinueDeleteCallBack()
    {
        // A count of 0 is trusted only after the search has ended; before that, the scan panel
        // opens and shows the progress.
        if (isCalculateEnd && Models.GetNeedDeleteModelCount() == 0) Toast(TextId.DeleteNothing);
        else Panels.ShowUI(GameState.DeleteResourceScanPanel);
    }

    public void OnCloseBtnCallBack()
    {
        Models.StopCalculateFileInfo();
        Panels.HideUI(GameState.DeleteResourceDescPanel);
    }

    protected override void OnStart()
    {
        var models = Models;
        this.Listen(models.SizeKnown, _ => isCalculateEnd = true);
        models.StartCalculateFileInfo();
    }
}
