using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A logged-in player who sends a request.</summary>
internal sealed class Player : Visitor
{
    private static readonly IActCounter[] ActCounters =
    [
        .. typeof(Player).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IActCounter)))
            .Select(type => (IActCounter)Activator.CreateInstance(type)!),
    ];

    internal Player(Visitor visitor, int userId, string device) : base(visitor)
    {
        UserId = userId;
        Device = device;
        Goods = new GoodsLedger(Data, userId, OnSpent);
        Save = new CloudSave(Data, userId);
        Marks = new Marks(Data, userId, Now);
    }

    /// <summary>Whose account it is.</summary>
    public int UserId { get; }

    /// <summary>When the account was made.</summary>
    public DateTimeOffset Joined =>
        Past(DateTimeOffset.FromUnixTimeMilliseconds(Data.Value<long>($"SELECT created FROM accounts WHERE user_id = {UserId}")));

    /// <summary>What the player owns.</summary>
    public GoodsLedger Goods { get; }

    /// <summary>What the game stored for the player.</summary>
    public CloudSave Save { get; }

    /// <summary>What the player did that can be done only once.</summary>
    public Marks Marks { get; }

    /// <summary>What this request has changed, if that can be undone when the game never takes the reply.</summary>
    public GoodsChange? Change { get; set; }

    /// <summary>The device of this login, as a hash.</summary>
    internal string Device { get; }

    /// <summary>Tells all features that count acts what the player has done. The handler that earns an act calls it once.</summary>
    /// <param name="subject">The level, character or pet with which it was done.</param>
    public void Did(PlayerAct act, int amount = 1, int subject = 0)
    {
        if (amount <= 0) return;
        foreach (var counter in ActCounters) counter.Count(this, act, amount, subject);
    }

    /// <summary>A feature's stored state for the player; a new <typeparamref name="T"/> at first.</summary>
    public T Note<T>(string name) where T : class, new() =>
        Data.Value<string>($"SELECT value FROM notes WHERE user_id = {UserId} AND name = {name}") is { } json
            ? JsonSerializer.Deserialize<T>(json, WireJson.Options)!
            : new T();

    /// <summary>Stores a feature's state for the player, replacing the previous one.</summary>
    public void Keep<T>(string name, T value)
    {
        var json = JsonSerializer.Serialize(value, WireJson.Options);
        Data.Change($"""
            INSERT INTO notes (user_id, name, value) VALUES ({UserId}, {name}, {json})
            ON CONFLICT DO UPDATE SET value = excluded.value
            """);
    }

    private void OnSpent(int type, int amount)
    {
        if (type == Server.Goods.Diamond) Did(PlayerAct.SpendDiamonds, amount);
        if (type == Server.Goods.Coin) Did(PlayerAct.SpendCoins, amount);
    }
}
