namespace Brenvale.Server;

/// <summary>What one request changed in a player's goods: by how many of each kind, and the mark that it made.</summary>
internal sealed record GoodsChange(Dictionary<int, int> Counts, string? Mark = null)
{
    public void Undo(Player player)
    {
        foreach (var (type, change) in Counts) player.Goods.Undo(type, change);
        if (Mark is not null) player.Marks.Remove(Mark);
    }
}
