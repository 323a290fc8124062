using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Energy comes back over time up to a limit. What is bought or given may go beyond it.</summary>
internal sealed class TreasureHuntEnergy(Player player, TreasureHuntNote note, TreasureHuntRules rules, int limit)
{
    private readonly DailyAllowance vipGifts = new(player, "hunt/vip");

    private int Missing => Math.Max(limit - player.Goods.Count(HuntGoods.Energy), 0);

    private long Span => (long)TimeSpan.FromHours(rules.HoursPerEnergy).TotalMilliseconds;

    private long Since => player.Past(note.EnergySince);

    private long Now => player.Now.ToUnixTimeMilliseconds();

    /// <summary>What has come back since the last visit.</summary>
    private long Grown => (Now - Since) / Span;

    public bool IsEmpty => player.Goods.Count(HuntGoods.Energy) == 0 && Grown == 0;

    public void Refill()
    {
        var grown = Grown;
        if (grown >= Missing)
        {
            player.Goods.Add(HuntGoods.Energy, Missing);
            note.EnergySince = Now;
        }
        else
        {
            player.Goods.Add(HuntGoods.Energy, (int)grown);
            note.EnergySince = Since + grown * Span;
        }
    }

    public void FillUpTo(int least) =>
        player.Goods.Add(HuntGoods.Energy, Math.Max(least - player.Goods.Count(HuntGoods.Energy), 0));

    /// <summary>The day's gift for VIP players; empty for everybody else, and once it was given.</summary>
    public List<CBagItem> GiveToVip(int team)
    {
        if (!MonthCard.IsRunning(player) || !vipGifts.UseOnce()) return [];

        var gift = StoreGoods.Team(player, team);
        StoreGoods.Add(player, gift);
        return gift;
    }
}
