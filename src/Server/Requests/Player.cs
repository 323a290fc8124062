using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A logged-in player who sends a request.</summary>
internal sealed class Player : Visitor
{
    internal Player(Visitor visitor, int userId, string device) : base(visitor)
    {
        UserId = userId;
        Device = device;
        Goods = new GoodsLedger(Data, userId);
        Save = new CloudSave(Data, userId);
        Marks = new Marks(Data, userId, Now);
    }

    /// <summary>Whose account it is.</summary>
    public int UserId { get; }

    /// <summary>What the player owns.</summary>
    public GoodsLedger Goods { get; }

    /// <summary>What the game stored for the player.</summary>
    public CloudSave Save { get; }

    /// <summary>What the player did that can be done only once.</summary>
    public Marks Marks { get; }

    /// <summary>The device of this login, as a hash.</summary>
    internal string Device { get; }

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
}
