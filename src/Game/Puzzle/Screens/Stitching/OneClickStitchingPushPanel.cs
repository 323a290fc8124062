using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Introduces one-click stitching, and switches it on however it is closed.</summary>
public sealed class OneClickStitchingPushPanel : Component
{
    public Text m_countTxt = null!;
    public Text m_infoTxt = null!;

    protected override void OnStart()
    {
        var ratio = OneClickStitchingDataModule.Instance.PushTableData?.StitchingRatio ?? 0;
        m_countTxt.Text = Texts.Get(TextId.StitchingShare, ratio);
        m_infoTxt.Text = Texts.Get(TextId.StitchingIntroduction, ratio);
        SetCameraRefersToEnlarge(false);
    }

    private static void SetCameraRefersToEnlarge(bool isActive)
    {
        if (battlePanel.Current != null) battlePanel.Current.SetCameraRefersToEnlarge(isActive);
    }

    private void OnClickOkBtHandler()
    {
        SetCameraRefersToEnlarge(true);
        UIManager.Instance.HideUI(GameState.OneClickStitchingPushPanel);
        OneClickStitchingDataModule.Instance.Activate();
    }
}
