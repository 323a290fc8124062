using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Puzzle;

/// <summary>The screen that a level returns to. A <see cref="GameState"/> or the kind of an activity's tab can stand for it.</summary>
/// <param name="Tab">The tab that the activity bar opens with.</param>
public sealed record ReturnScreen(GameState State, UIGroup Group = UIGroup.FIRST, OverallActivityType Tab = OverallActivityType.None)
{
    public static ReturnScreen None { get; } = new(GameState.NONE);

    public static implicit operator ReturnScreen(GameState state) => new(state);

    public static implicit operator ReturnScreen(OverallActivityType tab) => new(GameState.OverallActivtyBar, Tab: tab);
}
