using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Holds the states of the game and switches between them.</summary>
public sealed class StateManager : Component
{
    private readonly Dictionary<int, State> m_states = [];

    /// <summary>Raised with the next state, before the current one is left.</summary>
    public Signal<StateName> Switching { get; } = new();

    /// <summary>Null until the player has landed.</summary>
    public State? m_currentState { get; private set; }

    /// <summary>The state before the current one: most states act by where the player came from.</summary>
    public State? m_lastState { get; private set; }

    public State? CurrentState => m_currentState;

    public State? LastState => m_lastState;

    public void RegisterState(State? state)
    {
        if (state is not null) m_states[state.GetName()] = state;
    }

    public T? GetState<T>(int stateName)
        where T : State => m_states.GetValueOrDefault(stateName) as T;

    /// <summary>Leaves the current state and enters another, inside this call; the same one is left and entered again.</summary>
    public void ActiveState(int stateName)
    {
        if (GetState<State>(stateName) is not { } next)
        {
            Log.Error($"There is no state {stateName}; the game stays where it is.");
            return;
        }

        Switching.Raise((StateName)stateName);
        Log.Info($"{stateName}: onEnter");

        // Otherwise a state that fails to clean up could never be left.
        Listeners.Guard(() => Leave(m_currentState));
        (m_lastState, m_currentState) = (m_currentState, next);
        next.OnEnter();
        Log.Info($"currentState = {m_currentState.GetName()}");
        Log.Info($"lastState = {m_lastState?.GetName().ToString() ?? "null"}");
    }

    public void OnUpdate(float deltaTime, float unscaledDeltaTime) => m_currentState?.OnUpdate(deltaTime, unscaledDeltaTime);

    private void Leave(State? state)
    {
        if (state is null) return;
        Log.Info($"{state.GetName()}: onExit");
        state.OnExit();
    }
}
