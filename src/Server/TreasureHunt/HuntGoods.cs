using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The kinds of goods of the treasure hunt.</summary>
internal static class HuntGoods
{
    public const int Energy = 9;
    public const int Hammer = 10;
    public const int Eye = 11;
    public const int Coin = 110;

    private static readonly int[] all = [Energy, Hammer, Eye, Coin];

    /// <summary>The player's counts of them all.</summary>
    public static List<CBagItem> Of(Player player) => [.. all.Select(player.Goods.Total)];
}
