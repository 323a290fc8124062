using System.Text.Json;
using Brenvale.Game.Enums;

namespace Brenvale.Server.Tests.Records;

/// <summary>What a request did.</summary>
/// <param name="Goods">How it changed the player's counts.</param>
/// <param name="Counts">The same as "1000→990".</param>
internal sealed record RequestOutcome(int Code, SortedDictionary<GoodsType, int> Goods, HashSet<string> Counts, object? Reply)
{
    public bool IsOk => Code == 0;

    /// <summary>How the goods have changed, or the refusal.</summary>
    public string Change => (IsOk, Goods.Count) switch
    {
        (true, 0) => "no change",
        (false, 0) => $"refused {Code}",
        _ => (IsOk ? "" : $"refused {Code} and ") + string.Join(", ", Goods.Select(goods => $"{goods.Value:+0;-0} {goods.Key}")),
    };

    /// <summary>Compares only what it has changed.</summary>
    public string Beside(RequestOutcome first) => Change == first.Change ? "the same" : Change;

    /// <summary>Compares the reply, too.</summary>
    public string Against(RequestOutcome first)
    {
        var changes = Reply is JsonElement now && first.Reply is JsonElement old ? string.Join(", ", JsonChanges.Between(old, now)) : "";
        return changes == "" ? Beside(first) : $"{Beside(first)}; {changes}";
    }

    public override string ToString() => ReplyText.Of(Reply) is { Length: > 0 } text ? $"{Change}; {text}" : Change;
}
