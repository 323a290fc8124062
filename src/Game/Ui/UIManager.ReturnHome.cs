using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Ui;

/// <summary>Brings the player home when the last screen has closed and no other one is about to open.</summary>
public sealed partial class UIManager
{
    // Some levels return to their screen 0.2 seconds after the home scene has loaded. Counted in frames, because the frame after a
    // load is long.
    private const int FramesToOpenNext = 20;
    private int emptyFrames;

    /// <summary>No screen is open in the home scene, and no reply is on its way that may open one.</summary>
    private bool IsDeadEnd => GetCurrentStateWithoutNotices() == GameState.NONE
        && GameApp.HasStarted && GameApp.State.CurrentState is SelectLevelState { IsSceneLoaded: true }
        && !NetWorkManager.Instance.IsWaiting;

    protected override void OnFrame()
    {
        emptyFrames = IsDeadEnd ? emptyFrames + 1 : 0;
        if (emptyFrames > FramesToOpenNext) CheckHandleHideAllUI();
    }
}
