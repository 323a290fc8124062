using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Arena;

/// <summary>The opponent's model, which stands behind the battle.</summary>
public sealed partial class ArenaManager
{
    private PuzzleCofig? m_currentConfig;
    private SLCameraControl? m_SLCameraController;
    private bool m_isShow = true;

    /// <summary>The loaded model; it is shown unless the battle is over.</summary>
    public void SetCurrentConfig(PuzzleCofig config)
    {
        (m_currentConfig, m_SLCameraController) = (config, config.currentCameraController);
        SetWorldShown(m_isShow);
    }

    public void ShowArenaBattleWorld() => SetWorldShown(true);

    public void HideArenaBattleWorld() => SetWorldShown(false);

    public void ClearArenaData() => (m_currentConfig, m_SLCameraController, m_isShow) = (null, null, false);

    private void SetWorldShown(bool isShown)
    {
        m_isShow = isShown;
        if (m_currentConfig != null) m_currentConfig.Owner.SetActive(isShown);
        if (m_SLCameraController != null) m_SLCameraController.Enabled = isShown;
    }
}
