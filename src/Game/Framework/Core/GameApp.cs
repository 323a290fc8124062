using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The core of the running game: states and scenes, for everybody to reach.</summary>
public sealed class GameApp : Component
{
    private static readonly AppLocal<GameApp?> started = new();

    public StateManager StateManager = null!;
    public ScenesManager ScenesManager = null!;

    /// <summary>False before the start scene, and where single screens run without the game.</summary>
    public static bool HasStarted => started.Value != null;

    public static StateManager State => started.Value!.StateManager;

    public static ScenesManager Scene => started.Value!.ScenesManager;

    public bool IsStarUp { get; private set; }

    /// <summary>Registers the states; updates do nothing before this.</summary>
    public void StarUp(IEnumerable<State> states)
    {
        started.Value = this;
        foreach (var state in states) StateManager.RegisterState(state);
        IsStarUp = true;
    }

    public void OnUpdate()
    {
        if (!IsStarUp) return;
        var clock = App.Current.Clock;
        StateManager.OnUpdate(clock.FrameTime, clock.UnscaledFrameTime);
        ScenesManager.OnUpdate();
    }
}
