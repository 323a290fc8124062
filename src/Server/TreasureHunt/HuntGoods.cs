namespace Brenvale.Server;

/// <summary>The kinds of goods of the treasure hunt.</summary>
internal static class HuntGoods
{
    public const int Energy = 9;
    public const int Hammer = 10;
    public const int Eye = 11;
    public const int Coin = 110;

    public static readonly int[] All = [Energy, Hammer, Eye, Coin];
}
