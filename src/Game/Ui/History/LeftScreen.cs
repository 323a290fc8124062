namespace Brenvale.Game.Ui;

/// <summary>A screen that the player has left for another one.</summary>
internal sealed record LeftScreen(GameState State, Func<bool> Reopen)
{
    /// <summary>The screen that leads back to this one; none while that is about to open, and for a level.</summary>
    public GameState Next { get; set; }
}
