using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>One group of the tray: the pieces of a sub-model, the strip in which they lie and the label that shows it.</summary>
public sealed class PuzzleComponent(string name, ScrollView strip, TrayLabel label)
{
    /// <summary>One letter, with which the names of its pieces begin.</summary>
    public string Name { get; } = name;

    public ScrollView ComponentScrollRect { get; } = strip;

    public TrayLabel ComponentLabelBtn { get; } = label;

    /// <summary>All its pieces in the order of the level's pictures, placed ones too.</summary>
    public List<TrayPiece> Pieces { get; } = [];

    /// <summary>The group is complete.</summary>
    public bool PuzzleResult { get; private set; }

    public int Left => Pieces.Count(piece => !piece.IsPlaced);

    /// <summary>What locked pieces and labels call a group: "A" is the whole, "B" its part "1", and so on.</summary>
    public static string CaptionOf(string name) => name is [>= 'B' and <= 'K' and var letter] ? $"{letter - 'A'}" : name;

    public void SetPuzzleResult(bool isComplete) => PuzzleResult = isComplete;

    public void ScrollTo(TrayPiece piece) => ComponentScrollRect.Get<ScrollToSelectItem>()!.CenterToSelectedCenter(piece.Owner);
}
