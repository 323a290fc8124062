namespace Brenvale.Game.Tests.KillPlay;

/// <summary>A stretch of play in which the game is killed. It makes one change to the player's belongings, whole or not at all.</summary>
/// <param name="Script">Plays it from the first screen after a start, or from its <see cref="Level"/>.</param>
internal sealed record KillScene(string Name, PlayerStage Stage, string Script)
{
    /// <summary>Played before the game is closed and its process started.</summary>
    public string Setup { get; init; } = "";

    /// <summary>Runs before the <see cref="Setup"/>, for what would take too long to play.</summary>
    public Action? Arrange { get; init; }

    /// <summary>Opens the page from which the scene starts, and which tells what the player has.</summary>
    public string Page { get; init; } = "";

    /// <summary>Opens the level in which the scene plays, with the pieces that were placed before.</summary>
    public string Level { get; init; } = "";

    /// <summary>False when playing it again must give nothing more.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>Each day brings more of what it changes, so its clock is never set back.</summary>
    public bool IsRefilledDaily { get; init; }

    /// <summary>The process gets an empty data folder, and lands in the first level by itself.</summary>
    public bool IsFirstStart { get; init; }

    /// <summary>The scene without its bonus. That outcome is right too when the kill came before the bonus was asked for.</summary>
    public string? WithoutBonus { get; init; }
}
