namespace Brenvale.Server;

/// <summary>What the character lottery decides by, beside its cards in the tables.</summary>
internal sealed class LotteryRules
{
    /// <summary>For each character and round.</summary>
    public int Wishes { get; set; } = 3;

    /// <summary>The n-th card costs n times as many diamonds.</summary>
    public int PriceStep { get; set; } = 10;

    /// <summary>The share of their single prices that all cards cost at once.</summary>
    public int AllPercent { get; set; } = 90;

    /// <summary>For each day; only a board's first card can be free.</summary>
    public int FreeCards { get; set; } = 1;
}
