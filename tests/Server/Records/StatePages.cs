using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>What all messages tell that only tell something: the player's state, as the game's pages show it.</summary>
internal sealed class StatePages(RequestWalk walk, IReadOnlyList<RequestCase> pages)
{
    private const int MostChanges = 12;

    /// <summary>Chooses the requests that change nothing when they are sent again.</summary>
    public static async Task<StatePages> Choose(RequestWalk walk, IEnumerable<RequestCase> requests)
    {
        var pages = new List<RequestCase>();
        var candidates = requests.Where(request => request.Before == "").OrderBy(request => $"{request}", StringComparer.Ordinal);
        foreach (var request in candidates.DistinctBy(request => (request.Path, request.Json)))
        {
            walk.Return();
            if (await walk.Send(request) is not { IsOk: true, Goods.Count: 0, Reply: JsonElement }) continue;

            var stored = walk.Stored;
            await walk.Send(request);
            if (walk.Stored == stored) pages.Add(request);
        }

        return new(walk, pages);
    }

    public async Task<List<JsonElement>> Read()
    {
        var texts = new List<JsonElement>();
        foreach (var page in pages) texts.Add(await walk.Ask(page) is JsonElement data ? data : default);
        return texts;
    }

    /// <summary>Names what has changed: "tower/queryData: ticketsBuySum 0→1".</summary>
    /// <param name="told">Changes that need no mention, such as "1000→999".</param>
    public string Compare(List<JsonElement> before, List<JsonElement> after, HashSet<string> told)
    {
        // Several messages of a feature may tell the same.
        var known = new HashSet<string>();
        return string.Join("; ", pages.Select((page, i) => Describe(page, before[i], after[i])).Where(text => text != ""));

        string Describe(RequestCase page, JsonElement old, JsonElement now)
        {
            var changes = JsonChanges.Between(old, now)
                .Where(change => !told.Contains(change.Split(' ')[^1]) && known.Add(RequestRoutes.FeatureOf(page.Path) + change)).ToList();
            return changes.Count == 0 ? "" : $"{page.Path}: {string.Join(", ", changes.Take(MostChanges))}{Rest(changes.Count)}";
        }
    }

    private static string Rest(int changes) => changes > MostChanges ? $" +{changes - MostChanges}" : "";
}
