using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Arena;

/// <summary>The opponent's model, which stands behind the battle.</summary>
public sealed partial class ArenaManager
{
    private PuzzleConfig? currentConfig;
    private SLCameraControl? slCameraController;
    private bool isShow = true;

    /// <summary>The loaded model; it is shown unless the battle is over.</summary>
    public void SetCurrentConfig(PuzzleConfig config)
    {
        (currentConfig, slCameraController) = (config, config.CurrentCameraController);
        SetWorldShown(isShow);
    }

    public void ShowArenaBattleWorld() => SetWorldShown(true);

    public void HideArenaBattleWorld() => SetWorldShown(false);

    public void ClearArenaData() => (currentConfig, slCameraController, isShow) = (null, null, false);

    private void SetWorldShown(bool isShown)
    {
        isShow = isShown;
        if (currentConfig != null) currentConfig.Owner.SetActive(isShown);
        if (slCameraController != null) slCameraController.Enabled = isShown;
    }
}
