using System.Collections.Concurrent;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>
/// What every message takes, gives, answers and changes, how often and when again, and with too little to pay.
/// </summary>
public sealed class RequestRecordTests
{
    private const int RunsToWrite = 3, MostOfEach = 6, CasesAtOnce = 100, DayOfMostEvents = 12;

    /// <summary>Each meets other events.</summary>
    private static readonly int[] days = [0, 5, 12, 19, 26, 33, 47];
    private readonly RecordFile file = new("Server/Records/Requests.txt");

    [Fact]
    public async Task ARequestDoesWhatTheRecordSays()
    {
        var cases = file.Read().Keys.Where(name => !name.Contains('\n')).Select(RequestCase.Parse).ToList();
        if (!RecordFile.IsWriting)
        {
            RecordFile.Compare((file, await Play(cases, 0)));
            return;
        }

        cases.AddRange(await Search(Missing(cases)));
        var runs = new List<ConcurrentDictionary<string, string>>();
        for (var run = 0; run < RunsToWrite; run++) runs.Add(await Play(cases, run));
        file.Write([.. runs]);
    }

    [Fact]
    public async Task AfterARestartAllPagesTellTheSame()
    {
        var cases = file.Read().Keys.Where(name => !name.Contains('\n')).Select(RequestCase.Parse).ToList();
        using var walk = await RequestWalk.Begin(DayOfMostEvents, 0);
        var pages = await StatePages.Choose(walk, cases);
        walk.Return();
        foreach (var request in cases.Where(request => request.Before == "")) await walk.Send(request);
        var before = await pages.Read();
        walk.Restart();
        Assert.Equal("", pages.Compare(before, await pages.Read(), []));
    }

    private static HashSet<string> Missing(List<RequestCase> cases) =>
        [.. RequestRoutes.Paths.Except(cases.Select(request => request.Route))];

    /// <summary>Takes what an earlier day has not shown already.</summary>
    private static async Task<List<RequestCase>> Search(HashSet<string> wanted)
    {
        if (wanted.Count == 0) return [];

        var found = new ConcurrentDictionary<int, List<FoundRequest>>();
        await Parallel.ForEachAsync(days, async (day, _) =>
        {
            using var walk = await RequestWalk.Begin(day, 0);
            found[day] = [.. await new RequestSearch(walk, day, wanted).Search()];
        });

        var chosen = new List<FoundRequest>();
        foreach (var item in days.SelectMany(day => found[day]).OrderBy(item => item.Steps))
        {
            var others = chosen.FindAll(other => other.Request.Route == item.Request.Route);
            var isNew = others.Count == 0 || (item.Outcome.IsOk && others.Count < MostOfEach && !others.Exists(item.IsLike));
            if (isNew) chosen.Add(item);
        }

        return chosen.ConvertAll(item => item.Request);
    }

    private static async Task<ConcurrentDictionary<string, string>> Play(List<RequestCase> cases, int run)
    {
        var seen = new ConcurrentDictionary<string, string>();
        await Parallel.ForEachAsync(cases.GroupBy(request => request.Day).SelectMany(day => day.Chunk(CasesAtOnce)), async (some, _) =>
        {
            using var walk = await RequestWalk.Begin(some[0].Day, run);
            var record = new RequestRecord(walk, await StatePages.Choose(walk, cases));
            foreach (var request in some)
            {
                foreach (var (rule, text) in await record.Of(request))
                    seen[rule == "" ? $"{request}" : RecordFile.Below($"{request}", rule)] = text;
            }
        });

        foreach (var path in Missing(cases)) seen[path] = "is not in the record";
        return seen;
    }
}
