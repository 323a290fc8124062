using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The store's numbers that no table holds.</summary>
internal sealed class StoreRules
{
    public List<StoreAdItem> AdShop { get; set; } = [];

    /// <summary>Paid for a video when the table of ad rules names no amount.</summary>
    public int VideoCoins { get; set; } = 200;

    public static StoreRules Of(Player player) => player.Rules.On<StoreRules>("Store");
}
