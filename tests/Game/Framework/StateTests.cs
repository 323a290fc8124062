/*
 * Drives a StateManager through switches between recording states and checks the order of the
 * callbacks, the remembered previous state and what happens on errors. The fixture registers two
 * states that write their enter and exit calls to one diary, and the Switching listener writes the
 * target's name to the same list, so the order of its entries is the order of the calls. Tests
 * clear the diary where only the later switch matters.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class StateTests : IDisposable
{
    /// <summary>
    /// Initializers run from top to bottom, so the App exists before the scene object below is
    /// made.
    /// </summary>
    private readonly App app = new();
    private readonly StateManager states = new SceneObject("States").Add<StateManager>();
    private readonly List<string> diary = [];

    public StateTests()
    {
        states.RegisterState(new Noted(StateName.PetHomeState, diary));
        states.RegisterState(new Noted(StateName.SmallHouseState, diary));
        states.Switching.Add(state => diary.Add($"{state}"));
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void AStateIsLeftBeforeTheNextIsEntered()
    {
        states.ActiveState(StateName.PetHomeState);
        Assert.Equal(["PetHomeState", "9 enters"], diary);
        Assert.Null(states.LastState);
        Assert.EndsWith("lastState = null", app.Log.Lines[^1].Text);

        diary.Clear();
        states.ActiveState(StateName.SmallHouseState);
        // GetName casts the enum, so 9 is PetHomeState and 12 is SmallHouseState.
        Assert.Equal(["SmallHouseState", "9 exits", "12 enters"], diary);

        // Switching to the current state is no empty step: it is left and entered again, which
        // makes the last and the current state the same object.
        states.ActiveState(StateName.SmallHouseState);
        Assert.Same(states.CurrentState, states.LastState);
        Assert.Equal("12 exits", diary[^2]);
    }

    [Fact]
    public void AnUnknownStateLeavesTheGameWhereItIs()
    {
        states.ActiveState(StateName.PetHomeState);
        diary.Clear();
        states.ActiveState(StateName.ArenaBattleState);
        // An empty diary shows that neither Switching nor OnExit ran before the state was found to
        // be missing.
        Assert.Empty(diary);
        Assert.Equal(9, states.CurrentState!.GetName());
        Assert.Equal(LogLevel.Error, app.Log.Lines[^1].Level);
    }

    [Fact]
    public void AStateThatFailsToCleanUpIsLeftAllTheSame()
    {
        // Broken writes nothing to the diary and throws only on leaving, so the second switch has
        // to log the exception and still go on to the new state.
        states.RegisterState(new Broken());
        states.ActiveState(StateName.PetShowState);
        states.ActiveState(StateName.PetHomeState);
        Assert.Contains(app.Log.Lines, line => line.Level == LogLevel.Error && line.Text.Contains("no clean-up", StringComparison.Ordinal));
        Assert.Equal((int)StateName.PetHomeState, states.CurrentState!.GetName());
    }

    private sealed class Broken : State
    {
        public override int GetName() => (int)StateName.PetShowState;

        public override void OnExit() => throw new InvalidOperationException("no clean-up");
    }

    private sealed class Noted(StateName name, List<string> diary) : State
    {
        public override int GetName() => (int)name;

        public override void OnEnter() => diary.Add($"{GetName()} enters");

        public override void OnExit() => diary.Add($"{GetName()} exits");
    }
}
