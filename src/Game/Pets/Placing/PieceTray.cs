using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A row of cells that is filled again and again: cells are made when they are needed, and hidden when they are not.</summary>
/// <param name="template">Of one cell.</param>
public sealed class PieceTray(SceneObject parent, string template)
{
    private readonly List<SceneObject> cells = [];

    public void Fill<TCell, TData>(IReadOnlyList<TData> items, Action<TCell, TData> show)
        where TCell : Component
    {
        while (cells.Count < items.Count) cells.Add(Resources.Load<SceneObject>(template)!.Copy(ContentOf(parent)));
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].SetActive(i < items.Count);
            if (i < items.Count) show(cells[i].Get<TCell>()!, items[i]);
        }
    }

    /// <summary>The cells in sight.</summary>
    public List<TCell> Cells<TCell>()
        where TCell : Component => [.. cells.Where(cell => cell.ActiveSelf).Select(cell => cell.Get<TCell>()!)];

    private static SceneObject ContentOf(SceneObject list) => list.FindDeep("Content") ?? list;
}
