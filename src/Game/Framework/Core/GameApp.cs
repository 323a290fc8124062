using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The core of the running game: event bus, data modules, states and scenes, for everybody to reach.</summary>
public sealed class GameApp : Component
{
    private static readonly AppLocal<GameApp?> started = new();

    public EventSystemManager m_event = null!;
    public DataModuleManager m_data = null!;
    public StateManager m_state = null!;
    public ScenesManager m_scene = null!;

    /// <summary>False before the start scene, and where single screens run without the game.</summary>
    public static bool HasStarted => started.Value != null;

    public static EventSystemManager Event => started.Value!.m_event;

    public static DataModuleManager Data => started.Value!.m_data;

    public static StateManager State => started.Value!.m_state;

    public static ScenesManager Scene => started.Value!.m_scene;

    public bool IsStarUp { get; private set; }

    /// <summary>Registers and initialises the four managers; updates do nothing before this.</summary>
    public void StarUp(IEnumerable<IDataModule> dataModules, IEnumerable<State> states)
    {
        started.Value = this;
        foreach (var dataModule in dataModules) m_data.RegisterDataModule(dataModule);
        foreach (var state in states) m_state.RegisterState(state);
        IsStarUp = true;
    }

    public void OnUpdate()
    {
        if (!IsStarUp) return;
        var clock = App.Current.Clock;
        m_event.OnUpdate();
        m_state.OnUpdate(clock.FrameTime, clock.UnscaledFrameTime);
        m_scene.OnUpdate();
    }
}
