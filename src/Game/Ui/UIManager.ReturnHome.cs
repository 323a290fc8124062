using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Brings the player home when the last screen has closed and no other one is about to open.</summary>
public sealed partial class UIManager
{
    // Some levels return to their screen 0.2 seconds after the home scene has loaded. The frame after a load is long, so it counts as an
    // ordinary one.
    private const float SecondsToOpenNext = 0.34f;
    private const float OrdinaryFrame = 1f / 60;

    // A reply that is on its way may open the next screen, but not every reply does.
    private const float SecondsToAnswer = 5;
    private float waitingTime;
    private float quietTime;

    private bool IsHomeSceneEmpty => GetCurrentStateWithoutNotices() == GameState.NONE
        && GameApp.HasStarted && GameApp.State.CurrentState is SelectLevelState { IsSceneLoaded: true };

    protected override void OnFrame()
    {
        var seconds = MathF.Min(App.Current.Clock.UnscaledFrameTime, OrdinaryFrame);
        if (!IsHomeSceneEmpty) (waitingTime, quietTime) = (0, 0);
        else if (NetWorkManager.Instance.IsWaiting && (waitingTime += seconds) < SecondsToAnswer) quietTime = 0;
        else if ((quietTime += seconds) > SecondsToOpenNext) GoHomeWhenEmpty();
    }
}
