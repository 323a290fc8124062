using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Draws placed pieces see-through while something that has to stand before them is missing. They become solid with the last piece
/// that holds them.
/// </summary>
internal sealed class UnsupportedPieces(IReadOnlyList<AssemblyController> slots)
{
    private readonly Dictionary<AssemblyController, GhostLook> ghosts = [];

    public void Refresh()
    {
        var solid = new HashSet<SceneObject>();
        var left = slots.Where(slot => slot.IsFilled && slot.ItemObj != null).ToList();
        while (left.RemoveAll(slot => slot.HideObjList.TrueForAll(solid.Contains) && solid.Add(slot.ItemObj!)) > 0) { }

        foreach (var slot in ghosts.Keys.Except(left).ToList()) MakeSolid(slot);
        foreach (var slot in left.Except(ghosts.Keys).ToList())
        {
            ghosts[slot] = new GhostLook();
            ghosts[slot].Apply(slot.ItemObj!);
        }
    }

    private void MakeSolid(AssemblyController slot)
    {
        ghosts.Remove(slot, out var ghost);
        ghost!.Remove();
        if (slot.IsFilled) PuzzleManager.Instance.OnPieceLanded(slot.ItemObj!);
    }
}
