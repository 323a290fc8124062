using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Holds the states of the game and switches between them.</summary>
public sealed class StateManager : Component
{
    private readonly Dictionary<int, State> states = [];

    /// <summary>Raised with the next state, before the current one is left.</summary>
    public Signal<StateName> Switching { get; } = new();

    /// <summary>Null until the player has landed.</summary>
    public State? CurrentState { get; private set; }

    /// <summary>The state before the current one: most states act by where the player came from.</summary>
    public State? LastState { get; private set; }

    public void RegisterState(State? state)
    {
        if (state is not null) states[state.GetName()] = state;
    }

    public T? GetState<T>(int stateName)
        where T : State => states.GetValueOrDefault(stateName) as T;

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
        Listeners.Guard(() => Leave(CurrentState));
        (LastState, CurrentState) = (CurrentState, next);
        next.OnEnter();
        Log.Info($"currentState = {CurrentState.GetName()}");
        Log.Info($"lastState = {LastState?.GetName().ToString() ?? "null"}");
    }

    public void OnUpdate(float deltaTime, float unscaledDeltaTime) => CurrentState?.OnUpdate(deltaTime, unscaledDeltaTime);

    private void Leave(State? state)
    {
        if (state is null) return;
        Log.Info($"{state.GetName()}: onExit");
        state.OnExit();
    }
}
