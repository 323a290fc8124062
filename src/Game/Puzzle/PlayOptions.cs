using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Puzzle;

/// <summary>How a level is played, and for which feature. The defaults are those of an ordinary level.</summary>
public sealed record PlayOptions
{
    public static PlayOptions Ordinary { get; } = new();

    /// <summary>
    /// The activity that the level is entered from. It decides what the start costs, how long the player has, whether progress is kept,
    /// and which screens follow.
    /// </summary>
    public PuzzleLevelEnterType Entry { get; init; } = PuzzleLevelEnterType.NONE;

    public PuzzleLevelType Kind { get; init; } = PuzzleLevelType.NONE;

    /// <summary>Who counts the level's score by the rules of the second world; null for a level without such a score.</summary>
    public SecondWorldActivityType? Score { get; init; }

    /// <summary>The level belongs to a run of the combo challenge.</summary>
    public bool IsComboRun { get; init; }

    public PuzzlePlayMode Mode =>
        Score is not null ? PuzzlePlayMode.SecondWorld : IsComboRun ? PuzzlePlayMode.Combos : PuzzlePlayMode.Normal;

    /// <summary>The countdown of a level that is entered from an activity; null for the time that the activity gives it.</summary>
    public float? Seconds { get; init; }

    /// <summary>Where the player comes back to; null for the screen from which the level is started.</summary>
    public ReturnScreen? ReturnTo { get; init; }

    /// <summary>Begins from the first piece, although the level is finished.</summary>
    public bool IsReplay { get; init; }

    /// <summary>Only shows the finished model.</summary>
    public bool IsPreview { get; init; }

    /// <summary>The level is started from the detail screen of its kit.</summary>
    public bool IsFromKitInfo { get; init; }
}
