using System.Text;
using System.Text.Json;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>What all messages tell that change nothing when they are sent again: the player's state, as the game's pages show it.</summary>
internal sealed class StatePages(RequestWalk walk, IReadOnlyList<RequestCase> pages)
{
    private const int MostChanges = 12;

    /// <summary>A page may note that it was opened. What stores more does something.</summary>
    private const int MostStored = 1;

    /// <summary>What all features add to, such as their red dots.</summary>
    public static readonly RequestCase OpenStates = new(
        NetMessagePaths.Of(NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG),
        Encoding.UTF8.GetString(WireJson.Write(MessageWalk.AllActivities())), "", 0);

    /// <summary>Chooses those of the requests that now tell something which no other one of their feature does.</summary>
    public static async Task<StatePages> Choose(RequestWalk walk, IEnumerable<RequestCase> requests)
    {
        var (pages, told) = (new List<RequestCase> { OpenStates }, new HashSet<string>());
        var candidates = requests.Where(request => request.Before == "").DistinctBy(request => (request.Path, request.Json));
        var (stored, draws) = (walk.Stored, walk.Draws);
        foreach (var request in candidates.OrderBy(request => $"{request}", StringComparer.Ordinal))
        {
            walk.Return(stored, draws);
            if (await walk.Send(request) is not { IsOk: true, Goods.Count: 0 } || walk.Stored > stored + MostStored) continue;
            if (await walk.Ask(request) is not ({ } data, false)) continue;

            var feature = RequestRoutes.FeatureOf(request.Path);
            if (JsonChanges.Values(data).Count(value => told.Add($"{feature} {value}")) > 0) pages.Add(request);
        }

        walk.Return(stored, draws);
        return new(walk, pages);
    }

    /// <summary>
    /// Asks for the open states, the pages of a feature, and others that a record names; for all of them without a record.
    /// </summary>
    /// <returns>Null for what was not asked.</returns>
    public async Task<List<JsonElement?>> Read(string feature = "", string? record = null)
    {
        var replies = new List<JsonElement?>();
        foreach (var page in pages)
        {
            var isWanted = record is null || page == OpenStates || RequestRoutes.FeatureOf(page.Path) == feature
                || record.Contains($"{page.Path}: ", StringComparison.Ordinal);
            replies.Add(isWanted ? (await walk.Ask(page)).Data ?? default(JsonElement) : null);
        }

        return replies;
    }

    /// <summary>Names what has changed: "tower/queryData: ticketsBuySum 0→1".</summary>
    /// <param name="told">Changes that need no mention, such as "1000→999".</param>
    /// <param name="withOpenStates">Not after days, in which all events go on.</param>
    public string Compare(
        List<JsonElement?> before, List<JsonElement?> after, HashSet<string>? told = null, bool withOpenStates = true)
    {
        // Several messages of a feature may tell the same.
        var known = new HashSet<string>();
        return string.Join("; ", pages.Select((page, i) => Describe(page, before[i], after[i])).Where(text => text != ""));

        string Describe(RequestCase page, JsonElement? before, JsonElement? after)
        {
            if (before is not { } old || after is not { } now || (page == OpenStates && !withOpenStates)) return "";

            var feature = RequestRoutes.FeatureOf(page.Path);
            var changes = JsonChanges.Between(old, now)
                .Where(change => told?.Contains(change.Split(' ')[^1]) != true && known.Add(feature + change)).ToList();
            return changes.Count == 0 ? "" : $"{page.Path}: {Shorten(changes)}";
        }
    }

    /// <summary>Joins changes; of many, the others become a checksum.</summary>
    public static string Shorten(List<string> changes)
    {
        if (changes.Count <= MostChanges) return string.Join(", ", changes);

        // Those of times and names tell the least.
        var shortest = changes.OrderBy(change => change.Length).ToList();
        var rest = string.Join(", ", shortest.Skip(MostChanges));
        return $"{string.Join(", ", shortest.Take(MostChanges))} +{changes.Count - MostChanges} #{Checksum.Of(rest)}";
    }
}
