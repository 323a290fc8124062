namespace Brenvale.Game.Ui;

/// <summary>Brings the player home when the last screen has closed and no other one is about to open.</summary>
public sealed partial class UIManager
{
    // Some levels return to their screen 0.2 seconds after the home scene has loaded. Counted in frames, because the frame after a
    // load is long.
    private const int FramesToOpenNext = 20;

    // A reply that is on its way may open the next screen, but not every reply does.
    private const int FramesToAnswer = 300;
    private int waitingFrames;
    private int quietFrames;

    private bool IsHomeSceneEmpty => GetCurrentStateWithoutNotices() == GameState.NONE
        && GameApp.HasStarted && GameApp.State.CurrentState is SelectLevelState { IsSceneLoaded: true };

    protected override void OnFrame()
    {
        if (!IsHomeSceneEmpty) (waitingFrames, quietFrames) = (0, 0);
        else if (NetWorkManager.Instance.IsWaiting && ++waitingFrames < FramesToAnswer) quietFrames = 0;
        else if (++quietFrames > FramesToOpenNext) GoHomeWhenEmpty();
    }
}
