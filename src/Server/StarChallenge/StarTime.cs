namespace Brenvale.Server;

/// <summary>The seconds for which a player can build in the star challenge. Bought ones are goods, and stay when the day ends.</summary>
internal sealed class StarTime(Player player, StarDay day, Bill bill)
{
    /// <summary>The goods that bought seconds are.</summary>
    public const int Goods = 16;

    public int Left => day.Seconds + player.Goods.Count(Goods);

    public void Give(int seconds) => day.Seconds += seconds;

    /// <summary>Takes what was played; the seconds that end with the day go first.</summary>
    /// <param name="left">What the game has left; below 0 it tells nothing.</param>
    public void Report(int left)
    {
        if (left < 0 || left >= Left) return;

        var used = Left - left;
        var ofToday = Math.Min(used, day.Seconds);
        day.Seconds -= ofToday;
        if (used > ofToday) bill.Pay(Goods, used - ofToday);
    }
}
