using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The store's numbers that no table holds.</summary>
internal sealed class StoreRules
{
    public int AdTicketDiamonds { get; set; } = 10;

    /// <summary>The most tickets or props of one request.</summary>
    public int MostAtOnce { get; set; } = 9999;

    public List<StoreAdItem> AdShop { get; set; } = [];

    /// <summary>Paid for a video when the table of ad rules names no amount.</summary>
    public int VideoCoins { get; set; } = 200;

    public int LimitedRemoveAdsDays { get; set; } = 3;

    /// <summary>The days of absence that earn a pack.</summary>
    public int ReturnPackDays { get; set; } = 14;

    public static StoreRules Of(Player player) => player.Rules.On<StoreRules>("Store");
}
