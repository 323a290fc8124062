namespace Brenvale.Server;

/// <summary>The kinds of goods that the server's own rules name.</summary>
internal static class Goods
{
    public const int Diamond = 1;
    public const int Coin = 2;
    public const int Tip = 3;
    public const int Delay = 4;
    public const int HomeToken = 12;
    public const int AdTicket = 15;
    public const int Photo = 1101;
}
