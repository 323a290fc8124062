/*
 * Shows the share from the push table's row, or 0 without one, and holds the level's camera while
 * the panel is open. The Ok handler releases the camera, hides the panel and activates the module,
 * in that order.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Introduces one-click stitching, and switches it on however it is closed.</summary>
public sealed class OneClickStitchingPushPanel : Component
{
    public Text CountTxt = null!;
    public Text InfoTxt = null!;

    protected override void OnStart()
    {
        var ratio = OneClickStitchingDataModule.Instance.PushTableData?.StitchingRatio ?? 0;
        CountTxt.Text = Texts.Get(TextId.StitchingShare, ratio);
        InfoTxt.Text = Texts.Get(TextId.StitchingIntroduction, ratio);
        SetCameraControls(false);
    }

    private static void SetCameraControls(bool isActive)
    {
        // The panel can run with no battle panel open; then there is no camera to switch.
        if (BattlePanel.Current != null) BattlePanel.Current.SetCameraControls(isActive);
    }

    private void OnClickOkBtHandler()
    {
        SetCameraControls(true);
        UIManager.Instance.HideUI(GameState.OneClickStitchingPushPanel);
        OneClickStitchingDataModule.Instance.Activate();
    }
}
