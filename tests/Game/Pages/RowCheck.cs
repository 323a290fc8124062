using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Pages;

/// <summary>
/// Moves a list to its end and back. Its objects show one row after another, so each is compared with a new object for the same row.
/// </summary>
internal sealed class RowCheck(TestGame game, RecyclingList list)
{
    private const int MostRows = 60;
    private readonly IListRows? rows = RowsOf(list);
    private readonly Dictionary<int, PageState> fresh = [];

    /// <param name="page">The page on which the list is.</param>
    public IEnumerable<string> FindFaults(string page)
    {
        var count = Math.Min(rows?.Count ?? 0, MostRows);
        var start = list.Offset;
        foreach (var index in Enumerable.Range(0, count).Concat(Enumerable.Range(0, count).Reverse()))
        {
            if (list.ObjectOf(index) is null)
            {
                list.MoveTo(index);
                game.App.Frames(2);
            }

            if (list.ObjectOf(index) is not { } row) continue;
            if (!fresh.TryGetValue(index, out var usual)) fresh[index] = usual = ReadNewObject(index);
            foreach (var (_, change) in usual.ChangesTo(page, PageState.Of(row))) yield return $"row {index} of {list.Name}: {change}";
        }

        list.Offset = start;
        game.App.Frames(2);
    }

    private PageState ReadNewObject(int index)
    {
        var row = rows!.TemplateOf(index).Copy(list.Content.Owner);
        row.SetActive(true);
        rows.Bind(row, index);
        game.App.Frames(2);
        var state = PageState.Of(row);
        row.Destroy();
        return state;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "rows")]
    private static extern ref IListRows? RowsOf(RecyclingList list);
}
