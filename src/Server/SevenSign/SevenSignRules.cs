using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the first seven days decide by, beside their tables.</summary>
internal sealed class SevenSignRules
{
    /// <summary>For each piece of a model that the player owns already.</summary>
    public int CoinsPerPiece { get; set; } = 100;

    /// <summary>The goods that the last box holds beside its coins.</summary>
    public List<CBagItem> LastBox { get; set; } = [StoreGoods.Item(109, 5)];
}
