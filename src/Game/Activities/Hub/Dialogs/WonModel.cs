namespace Brenvale.Game.Activities.Hub;

/// <summary>A model that an event has given.</summary>
/// <param name="Level">Unlocked already.</param>
/// <param name="OnTaken">Runs when the player goes on without building it.</param>
public sealed record WonModel(PuzzleName Level, Action OnTaken)
{
    /// <summary>The tab to which the player returns after building it at once; none when that is not offered.</summary>
    public OverallActivityType ReturnTo { get; init; } = OverallActivityType.None;
}
