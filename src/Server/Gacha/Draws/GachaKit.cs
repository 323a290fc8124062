namespace Brenvale.Server;

/// <summary>A kit of a gacha and the character whose pieces go with it; 0 for none.</summary>
internal sealed record GachaKit(int Kit, int Character)
{
    /// <summary>Pairs two table cells by position.</summary>
    public static List<GachaKit> Pair(string? kits, string? characters)
    {
        var ids = StoreGoods.Numbers(characters, '_');
        return [.. StoreGoods.Numbers(kits, '_').Select((kit, place) => new GachaKit(kit, ids.ElementAtOrDefault(place)))
            .Where(entry => entry.Kit > 0)];
    }
}
