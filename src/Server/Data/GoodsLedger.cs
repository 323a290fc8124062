using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a player owns, counted by the server: only what is booked here exists.</summary>
/// <param name="onSpent">Gets the kind and the amount of whatever is spent.</param>
internal sealed class GoodsLedger(Database data, int userId, Action<int, int>? onSpent = null)
{
    /// <summary>Nobody owns more of one kind.</summary>
    public const int Most = 999_999_999;

    private readonly Dictionary<int, int> sideTotals = [];

    /// <summary>The counts to which <see cref="ChangeAside"/> has led, or null. Every reply tells them, whatever its record.</summary>
    public List<CBagItem>? SideTotals =>
        sideTotals.Count > 0 ? [.. sideTotals.Select(total => new CBagItem { itemId = total.Key, itemNum = total.Value })] : null;

    /// <summary>How many of a kind the player owns.</summary>
    public int Count(int type) => data.Value<int>($"SELECT count FROM goods WHERE user_id = {userId} AND type = {type}");

    /// <summary>The player's count of a kind, as replies tell it.</summary>
    public CBagItem Total(int type) => new() { itemId = type, itemNum = Count(type) };

    /// <summary>How many of a kind were ever added, whatever has been spent since.</summary>
    public long Gained(int type) => data.Value<long>($"SELECT total FROM gains WHERE user_id = {userId} AND type = {type}");

    /// <summary><see cref="Gained"/> by kind.</summary>
    public Dictionary<int, long> AllGained() => data.Rows(
        $"SELECT type, total FROM gains WHERE user_id = {userId} ORDER BY type",
        row => (Type: row.GetInt32(0), Total: row.GetInt64(1))).ToDictionary(row => row.Type, row => row.Total);

    /// <summary>Everything that the player owns or once owned.</summary>
    public List<GoodsSynInitItem> All() => data.Rows(
        $"SELECT type, count FROM goods WHERE user_id = {userId} ORDER BY type",
        row => new GoodsSynInitItem { type = row.GetInt32(0), values = row.GetInt32(1) });

    /// <summary>Adds goods and answers the new count; what would pass <see cref="Most"/> is lost.</summary>
    public int Add(int type, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        data.Change($"""
            INSERT INTO gains (user_id, type, total) VALUES ({userId}, {type}, {amount})
            ON CONFLICT DO UPDATE SET total = total + excluded.total
            """);
        return data.Value<int>($"""
            INSERT INTO goods (user_id, type, count) VALUES ({userId}, {type}, min({amount}, {Most}))
            ON CONFLICT DO UPDATE SET count = min(count + excluded.count, {Most}) RETURNING count
            """);
    }

    /// <summary>Takes goods; takes nothing and answers false when there are too few.</summary>
    public bool Spend(int type, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        if (amount == 0) return true;
        var isPaid = data.Change($"""
            UPDATE goods SET count = count - {amount} WHERE user_id = {userId} AND type = {type} AND count >= {amount}
            """) == 1;
        if (isPaid) onSpent?.Invoke(type, amount);
        return isPaid;
    }

    /// <summary>Runs what the request has not asked for, such as the end of a round.</summary>
    public void ChangeAside(Action change)
    {
        var before = All().ToDictionary(goods => goods.type, goods => goods.values);
        change();
        foreach (var goods in All().Where(goods => goods.values != before.GetValueOrDefault(goods.type)))
            sideTotals[goods.type] = goods.values;
    }

    /// <summary>Leaves out of <see cref="SideTotals"/> what the reply's record tells by itself.</summary>
    public void NoteTold(IEnumerable<int> types)
    {
        foreach (var type in types) sideTotals.Remove(type);
    }

    /// <summary>Corrects what a refusal tells, after the request's changes were undone.</summary>
    public void Recount(object record)
    {
        foreach (var type in sideTotals.Keys.ToList()) sideTotals[type] = Count(type);
        foreach (var total in (record as IGoodsTotals)?.changeItemList ?? []) total.itemNum = Count(total.itemId);
        foreach (var count in record as List<GoodsSynInitItem> ?? []) count.values = Count(count.type);
    }

    /// <summary>Takes a gain back, or a spend, as if it had never been: activities count neither.</summary>
    public void Undo(int type, int change)
    {
        var before = Count(type);
        var after = Math.Clamp(before - change, 0, Most);
        Set(type, after);
        if (after < before) data.Change($"UPDATE gains SET total = total - {before - after} WHERE user_id = {userId} AND type = {type}");
    }

    /// <summary>Sets a count, for repairs.</summary>
    public void Set(int type, int count) => data.Change($"""
        INSERT INTO goods (user_id, type, count) VALUES ({userId}, {type}, {count})
        ON CONFLICT DO UPDATE SET count = excluded.count
        """);
}
