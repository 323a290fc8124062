namespace Brenvale.Game.Puzzle;

/// <summary>The screen that follows a finished level.</summary>
public sealed record ResultScreen(GameState Panel)
{
    /// <summary>Seconds for which the finished model is shown before.</summary>
    public float Delay { get; init; }

    /// <summary>A button ends the delay.</summary>
    public bool CanSkip { get; init; }

    /// <summary>The finished model is shown with its description.</summary>
    public bool IsDescribed { get; init; }

    /// <summary>It opens over the level screen.</summary>
    public bool KeepsLevel { get; init; }
}
