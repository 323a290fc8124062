namespace Brenvale.Server;

/// <summary>What one request changed in a player's goods: by how many of each kind, and the mark that it made.</summary>
internal sealed record GoodsChange(Dictionary<int, int> Counts, string? Mark = null)
{
    /// <summary>Takes the change back. It sets the counts, because a refund is no gain that an activity may count.</summary>
    public void Undo(Player player)
    {
        foreach (var (type, change) in Counts) player.Goods.Set(type, Math.Clamp(player.Goods.Count(type) - change, 0, GoodsLedger.Most));
        if (Mark is not null) player.Marks.Remove(Mark);
    }
}
