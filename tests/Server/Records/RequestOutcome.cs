/*
 * Tells what a request did by comparing the player's counts before and after it, and puts that
 * into short texts. Of builds the outcome from both sets of counts and the reply; the other
 * methods describe it alone or next to another outcome. Compare outcomes by these texts, because
 * the record's own equality compares its collections by reference.
 */
using System.Text.Json;
using Brenvale.Game.Enums;
using Brenvale.Protocol;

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

    /// <summary>
    /// A type that is missing on one side counts as 0: going from 100 and 5 to 90 and nothing gives
    /// -10 and -5, with the counts "100→90" and "5→0". Without a reply the code is 0, so the
    /// outcome passes as granted.
    /// </summary>
    public static RequestOutcome Of(Dictionary<int, int> before, Dictionary<int, int> after, MessageDataTemplate<object>? reply = null)
    {
        var changed = after.Keys.Union(before.Keys).Where(type => after.GetValueOrDefault(type) != before.GetValueOrDefault(type)).ToList();
        return new(
            reply?.code ?? 0,
            new(changed.ToDictionary(type => (GoodsType)type, type => after.GetValueOrDefault(type) - before.GetValueOrDefault(type))),
            [.. changed.Select(type => $"{before.GetValueOrDefault(type)}→{after.GetValueOrDefault(type)}")],
            reply?.data);
    }

    /// <summary>Compares only what it has changed.</summary>
    public string Beside(RequestOutcome first) => Change == first.Change ? "the same" : Change;

    /// <summary>Compares the reply, too.</summary>
    public string Against(RequestOutcome first)
    {
        // The differences are told when they are shorter than the reply as ReplyText cuts it;
        // otherwise, or when either reply is not JSON, that cut reply is told. If the chosen text
        // is empty, what Beside says stands alone.
        var whole = ReplyText.Of(Reply);
        var changes = Reply is JsonElement now && first.Reply is JsonElement old ? string.Join(", ", JsonChanges.Between(old, now)) : whole;
        var text = changes.Length < whole.Length ? changes : whole;
        return text == "" ? Beside(first) : $"{Beside(first)}; {text}";
    }

    public override string ToString() => Describe(ReplyText.OfAction);

    public string Describe(int mostEntries) => ReplyText.Of(Reply, mostEntries) is { Length: > 0 } text ? $"{Change}; {text}" : Change;
}
