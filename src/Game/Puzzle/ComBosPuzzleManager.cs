using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>The combo challenge.</summary>
[Pending("puzzle play")]
public sealed class ComBosPuzzleManager : InnerSingleton<ComBosPuzzleManager>
{
    public bool IsCompleted() => false;

    public PuzzleName GetChallegeLevel() => PuzzleName.None;

    public void StartPuzzle(PuzzleName puzzleName)
    {
    }

    public void SendRequestResultData(Action? onError = null)
    {
    }
}
