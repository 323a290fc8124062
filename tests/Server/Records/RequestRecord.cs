using System.Text.Json;
using Brenvale.Game.Enums;

namespace Brenvale.Server.Tests.Records;

/// <summary>Tries a request at its edges, and writes down the rules that show.</summary>
/// <param name="pages">Where the player's state is told.</param>
internal sealed class RequestRecord(RequestWalk walk, StatePages pages)
{
    /// <summary>The name of what other messages tell differently then.</summary>
    public const string Changes = "changes";

    /// <summary>The name of the counts that it needs.</summary>
    public const string Limits = "needs";

    private const int MostTimes = 12, Day = 24, Week = 6 * Day;
    private static readonly RequestCase monthCard = RequestCase.Parse("""receipt/book {"orderId":"card","product":9}""");
    private readonly RequestLimits limits = new(walk);
    private List<JsonElement?>? start;

    /// <summary>What a request does by itself, under an empty name, and what its edges show, each under its own.</summary>
    /// <param name="record">What the record says that it changes, or null.</param>
    /// <param name="needs">What the record says that it needs, or null.</param>
    public async Task<Dictionary<string, string>> Of(RequestCase request, string? record, string? needs)
    {
        var feature = RequestRoutes.FeatureOf(request.Path);
        await walk.Prepare(request);
        var before = request.Before == "" ? start ??= await pages.Read() : await pages.Read(feature, record);
        var (stored, acts) = (walk.Stored, new CountedActs(walk.Numbers));
        var first = await walk.Send(request);
        var isPage = walk.Stored == stored;
        var rules = new Dictionary<string, string> { [""] = first.Describe(isPage ? ReplyText.OfPage : ReplyText.OfAction) };
        if (first.IsOk && !isPage)
        {
            if ($"{acts}" is { Length: > 0 } counted) rules["counts"] = counted;
            var changes = pages.Compare(before, await pages.Read(feature, record), first.Counts);
            if (changes != "") rules[Changes] = changes;
            if (changes != "" || first.Goods.Count > 0) await Repeat(request, first, rules);
            await Pay(request, first, rules);
            if (await limits.Of(request, first, needs) is { Length: > 0 } text) rules[Limits] = text;
        }

        await walk.Prepare(request, monthCard);
        var member = (await walk.Send(request)).Against(first);
        if (member != "the same") rules["with the month card"] = member;
        return rules;
    }

    /// <summary>How often it is granted, and when again.</summary>
    private async Task Repeat(RequestCase request, RequestOutcome first, Dictionary<string, string> rules)
    {
        var (outcomes, acts) = (new List<(string Text, int Times)>(), new CountedActs(walk.Numbers));
        for (var (times, isGranted) = (0, true); times < MostTimes && isGranted; times++)
        {
            // Its own limits show, not the player's purse.
            walk.Own(first.Goods.Keys.ToDictionary(type => (int)type, _ => RequestWalk.Plenty));
            var next = await walk.Send(request);
            isGranted = next.IsOk && (next.Goods.Count > 0 || first.Goods.Count == 0);
            var text = next.Beside(first);
            if (outcomes is [.., var last] && last.Text == text) outcomes[^1] = (text, last.Times + 1);
            else outcomes.Add((text, 1));
        }

        rules["again"] = string.Join("; ", outcomes.Select(each => each.Times > 1 ? $"{each.Text} ×{each.Times}" : each.Text));
        if ($"{acts}" is { Length: > 0 } counted) rules["counts again"] = counted;
        foreach (var (name, hours) in new[] { ("a day later", Day), ("a week later", Week) })
        {
            if (outcomes[^1].Text == "the same") return;

            await walk.Wait(hours);
            outcomes.Add(((await walk.Send(request)).Beside(first), 1));
            rules[name] = outcomes[^1].Text;
        }
    }

    /// <summary>Whether it takes its exact price, but no less, and leaves nobody without the goods.</summary>
    private async Task Pay(RequestCase request, RequestOutcome first, Dictionary<string, string> rules)
    {
        var price = first.Goods.Where(goods => goods.Value < 0).ToDictionary(goods => (int)goods.Key, goods => -goods.Value);
        foreach (var (type, count) in price)
        {
            rules[$"with {count - 1} {(GoodsType)type}"] = (await Send(new(price) { [type] = count - 1 })).Against(first);
        }

        if (price.Count == 0) return;

        var exact = (await Send(price)).Beside(first);
        if (exact != "the same") rules["with the exact price"] = exact;
        var gains = first.Goods.Where(goods => goods.Value > 0).ToDictionary(goods => (int)goods.Key, _ => GoodsLedger.Most);
        if (gains.Count > 0) rules["with a full purse"] = (await Send(gains)).Beside(first);

        async Task<RequestOutcome> Send(Dictionary<int, int> goods)
        {
            await walk.Prepare(request);
            walk.Own(goods);
            return await walk.Send(request);
        }
    }
}
