namespace Brenvale.Game.Activities.Hub;

/// <summary>A model that an event has given.</summary>
/// <param name="Level">Unlocked already.</param>
/// <param name="OnTaken">Runs when the player goes on without building it.</param>
public sealed record WonModel(PuzzleName Level, Action OnTaken)
{
    /// <summary>The player is offered to build it at once.</summary>
    public bool CanBuildNow { get; init; }
}
