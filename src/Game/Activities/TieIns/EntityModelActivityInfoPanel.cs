/*
 * Offers either a join or a replay button, depending on whether the level is finished, and starts
 * the level from both. Each handler first asks CheckMayJoin, which tells the player when joining
 * is barred. StartLevel then opens the level or, if it is not on the device, begins its download.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>The buttons of the first tie-in's tab that start its level.</summary>
public sealed class EntityModelActivityInfoPanel : Component
{
    public SceneObject JoinBtnObj = null!;
    public SceneObject ReplayBtnObj = null!;

    private static EntityModelManager Manager => EntityModelManager.Instance;

    private static PuzzleName Level => Manager.GetEntityModelPuzzleName();

    public void OnJoinLevel()
    {
        if (!CheckMayJoin()) return;
        StartLevel();
        // Reported after StartLevel in either case, so a join that only began a download counts
        // too.
        TieInReports.Join(Manager.Kind);
    }

    public void OnReplayBtnCallBack()
    {
        if (!CheckMayJoin()) return;
        UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, () =>
        {
            // Progress is wiped only in the dialog's callback, and before the start, so that the
            // level begins without its old pieces.
            PlayerDataManager.Instance.SetPuzzleProgress(Level, "");
            StartLevel();
        });
    }

    protected override void OnStart()
    {
        var isFinished = PlayerDataManager.Instance.GetFinishStatus(Level);
        // Both buttons depend on ShowsHiddenButtons; when that is true, exactly one of them shows.
        JoinBtnObj.SetActive(Manager.ShowsHiddenButtons && !isFinished);
        ReplayBtnObj.SetActive(Manager.ShowsHiddenButtons && isFinished);
    }

    private static bool CheckMayJoin()
    {
        if (Manager.IsCanJoin()) return true;
        ActivityDialogs.Tell(Texts.Get(TextId.ActivityBarred));
        return false;
    }

    /// <summary>A level that has to be downloaded first does not start by itself afterwards.</summary>
    private static void StartLevel()
    {
        if (AssetProvider.IsLevelDownloaded(Level))
        {
            PuzzleManager.Instance.StartPuzzle(Level, new()
            {
                IsReplay = true,
            });
            UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
            return;
        }

        // Set before the download is requested, so that the flag already holds when the download
        // ends.
        AssetProvider.Instance.IsNotEnterLevel = true;
        AssetProvider.DownloadODR(Level);
    }
}
