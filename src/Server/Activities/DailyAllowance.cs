namespace Brenvale.Server;

/// <summary>Counts the uses of something that comes back at midnight, such as free draws.</summary>
internal sealed class DailyAllowance(Player player, string name)
{
    public int Used => PurchaseCount.Read(player, name, player.Today);

    public static int SecondsLeft(Player player) => (int)Math.Ceiling((player.Days.Midnight(player.Now) - player.Now).TotalSeconds);

    public int LeftOf(int allowed) => Math.Max(0, allowed - Used);

    public void Use() => PurchaseCount.Add(player, name, player.Today);

    /// <summary>Uses it if that was not done today.</summary>
    public bool UseOnce()
    {
        if (Used > 0) return false;

        Use();
        return true;
    }
}
