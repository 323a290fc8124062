using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The sea chart with the cells of a floor.</summary>
public sealed class TreasureHuntGridsPanel : Component
{
    /// <summary>The chart's frame.</summary>
    public SceneObject ParentObj = null!;

    private List<TreasureHuntGridItem>? cells;

    public Signal<TreasureHuntCaseData> Tapped { get; } = new();

    private List<TreasureHuntGridItem> Cells => cells ??= FindCells();

    public SceneObject CellAt(int pos) => Cells[pos].Owner;

    /// <param name="use">What has opened the cell at <paramref name="pos"/>; none when the floor is only shown.</param>
    public void Show(TreasureHuntBoard board, TreasureHuntUseType use = TreasureHuntUseType.None, int pos = 0)
    {
        var leadsOn = TreasureHuntManager.Instance.HasNextFloor;
        foreach (var cell in board.Cells.Where(cell => cell.pos < Cells.Count)) Cells[cell.pos].Show(cell, leadsOn);
        if (pos < Cells.Count) Cells[pos].Play(use);
    }

    private List<TreasureHuntGridItem> FindCells()
    {
        List<TreasureHuntGridItem> found = [.. Owner.GetAllBelow<TreasureHuntGridItem>()];
        foreach (var cell in found) cell.Tapped.Add(touched => Tapped.Raise(touched));
        return found;
    }
}
