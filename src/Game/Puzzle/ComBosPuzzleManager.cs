/*
 * Holds no state: the queries give fixed answers, no level and a challenge that is not completed,
 * and the other methods return without effect, so onError is never invoked.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>The combo challenge.</summary>
[Pending("puzzle play")]
public sealed class ComBosPuzzleManager : InnerSingleton<ComBosPuzzleManager>
{
    /// <summary>Explains the gauge once it is full.</summary>
    public void CheckGuideTrigger()
    {
    }

    public bool IsCompleted() => false;

    public PuzzleName GetChallegeLevel() => PuzzleName.None;

    public void StartPuzzle(PuzzleName puzzleName)
    {
    }

    public void SendRequestResultData(Action? onError = null)
    {
    }
}
