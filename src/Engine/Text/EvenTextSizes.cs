namespace Brenvale.Engine;

/// <summary>
/// Gives the texts of a row one size when they shrink to fit their boxes: that of the smallest. Only texts of the same font and wished size
/// share it.
/// </summary>
internal sealed class EvenTextSizes : AppPart
{
    private readonly HashSet<TextGraphic> waiting = [];

    /// <summary>Takes a text that was fitted anew.</summary>
    public void Add(TextGraphic text) => waiting.Add(text);

    protected override void OnStart() => App.Each(FramePhase.Layout, Settle);

    /// <summary>Measuring a neighbour may fit it for the first time, which adds it.</summary>
    private void Settle()
    {
        while (waiting.FirstOrDefault() is { } text)
        {
            waiting.Remove(text);
            if (text.IsDestroyed || !text.IsRunning || !text.BestFit) continue;
            var row = FindRow(text);
            var size = row.Count > 1 ? row.Min(each => each.FittedSize) : float.PositiveInfinity;
            foreach (var each in row)
            {
                each.LargestSizeInRow = size;
                waiting.Remove(each);
            }
        }
    }

    /// <summary>All texts like this one in the nearest row in which others have such a text; else only this one.</summary>
    private static List<TextGraphic> FindRow(TextGraphic text)
    {
        for (var at = text.Owner.Parent; at is not null && at.Get<ScrollView>() is null; at = at.Parent)
        {
            if (at.Rect?.Group is not (RowLayout or GridLayout)) continue;
            var cells = at.Children.Select(cell => cell.GetAllBelow<TextGraphic>().FindAll(text.IsLike)).Where(texts => texts.Count > 0);
            if (cells.ToList() is { Count: > 1 } found) return [.. found.SelectMany(texts => texts)];
        }

        return [text];
    }
}
