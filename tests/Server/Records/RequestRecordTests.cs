/*
 * Plays the recorded requests against the server and either compares what they do with two record
 * files or, when RecordFile.IsWriting is set, writes those files anew. ReadCases turns the names
 * in the request record into cases, Search finds cases for messages that have none, and Play runs
 * them all, day by day, and gathers the texts. A second test checks that a restart leaves the
 * pages as they were. Days run in parallel, each with a walk of its own, so what they share must
 * bear use by several threads.
 */
using System.Collections.Concurrent;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>What every message takes, gives, answers and changes, when it is granted, and what adds up in a day and a week.</summary>
public sealed class RequestRecordTests
{
    private const int MostOfEach = 6, DayOfMostEvents = 12;

    /// <summary>Each meets other events.</summary>
    private static readonly int[] days = [0, 5, 12, 19, 26, 33, 47];
    /// <summary>
    /// Play keys the first by request, the second by feature and day, each with further entries
    /// below those names.
    /// </summary>
    private static readonly RecordFile requests = new("Server/Records/Requests.txt"), weeks = new("Server/Records/Weeks.txt");

    /// <summary>The requests that the record has.</summary>
    internal static List<RequestCase> ReadCases() =>
        [.. requests.Read().Keys.Where(name => !name.Contains('\n')).Select(RequestCase.Parse)];

    [Fact]
    public async Task ARequestDoesWhatTheRecordSays()
    {
        var cases = ReadCases();
        // Search is given just the messages without a case. Recorded cases are kept, but played
        // again with the new ones, so their texts are rewritten, too.
        if (RecordFile.IsWriting) cases.AddRange(await Search(Missing(cases)));
        var seen = await Play(cases);
        if (!RecordFile.IsWriting)
        {
            RecordFile.Compare((requests, seen.Requests), (weeks, seen.Weeks));
            return;
        }

        requests.Write(seen.Requests);
        weeks.Write(seen.Weeks);
    }

    /// <summary>
    /// Requests of all recorded days are sent on this one day, with nothing undone between them, so
    /// each meets what the earlier ones left. Their outcomes are not checked; what counts is that
    /// the pages read before and after the restart show no difference.
    /// </summary>
    [Fact]
    public async Task AfterARestartAllPagesTellTheSame()
    {
        var cases = ReadCases();
        using var walk = await RequestWalk.Begin(DayOfMostEvents);
        var pages = await StatePages.Choose(walk, cases);
        walk.Return();
        foreach (var request in cases.Where(request => request.Before == "")) await walk.Send(request);
        var before = await pages.Read();
        walk.Restart();
        Assert.Equal("", pages.Compare(before, await pages.Read()));
    }

    /// <summary>
    /// Goes by route, so a case whose path has a query covers the message itself.
    /// </summary>
    private static HashSet<string> Missing(List<RequestCase> cases) =>
        [.. RequestRoutes.Paths.Except(cases.Select(request => request.Route))];

    /// <summary>Takes what an earlier day has not shown already.</summary>
    private static async Task<List<RequestCase>> Search(HashSet<string> wanted)
    {
        if (wanted.Count == 0) return [];

        var found = new ConcurrentDictionary<int, List<FoundRequest>>();
        await Parallel.ForEachAsync(days, async (day, _) =>
        {
            using var walk = await RequestWalk.Begin(day);
            found[day] = [.. await new RequestSearch(walk, day, wanted).Search()];
        });

        var chosen = new List<FoundRequest>();
        // The days are joined in their fixed order after all have ended, and OrderBy keeps that
        // order among equal steps, so the choice doesn't depend on which day finished first.
        foreach (var item in days.SelectMany(day => found[day]).OrderBy(item => item.Steps))
        {
            var others = chosen.FindAll(other => other.Request.Route == item.Request.Route);
            // The first item of a message is taken even if it was refused, so that the message
            // gets a case. Further ones must be granted and unlike those chosen, up to six in all.
            var isNew = others.Count == 0 || (item.Outcome.IsOk && others.Count < MostOfEach && !others.Exists(item.IsLike));
            if (isNew) chosen.Add(item);
        }

        return chosen.ConvertAll(item => item.Request);
    }

    private static async Task<Seen> Play(List<RequestCase> cases)
    {
        var seen = new Seen([], []);
        var (known, knownWeeks) = (requests.Read(), weeks.Read());
        // Each feature has its week played once, on the day with the most of its cases; the first
        // such day wins a tie.
        var features = cases.GroupBy(request => RequestRoutes.FeatureOf(request.Path)).ToDictionary(
            feature => feature.Key, feature => feature.GroupBy(request => request.Day).MaxBy(day => day.Count())!);
        await Parallel.ForEachAsync(cases.GroupBy(request => request.Day), async (day, _) =>
        {
            using var walk = await RequestWalk.Begin(day.Key);
            var pages = await StatePages.Choose(walk, cases);
            var (record, week) = (new RequestRecord(walk, pages), new FeatureWeek(walk, pages));
            foreach (var request in day)
            {
                var changes = RecordFile.IsWriting ? null : Known(RequestRecord.Changes) ?? "";
                // Null and empty differ here: null marks a request that is new to the record, for
                // which RequestLimits searches when writing, while an empty text means that it is
                // recorded without needs and is not searched.
                var limits = known.ContainsKey($"{request}") ? Known(RequestRecord.Limits) ?? "" : null;
                foreach (var (rule, text) in await record.Of(request, changes, limits))
                    seen.Requests[rule == "" ? $"{request}" : RecordFile.Below($"{request}", rule)] = text;

                string? Known(string rule) => known.GetValueOrDefault(RecordFile.Below($"{request}", rule));
            }

            foreach (var (feature, its) in features.Where(feature => feature.Value.Key == day.Key))
            {
                var (name, later) = ($"{feature} on day {day.Key}", RecordFile.Below($"{feature} on day {day.Key}", "a week later"));
                // Two missing entries add up to an empty text, not null, so null is passed only
                // when writing.
                var changes = RecordFile.IsWriting ? null : knownWeeks.GetValueOrDefault(name) + knownWeeks.GetValueOrDefault(later);
                (seen.Weeks[name], seen.Weeks[later]) = await week.Of(feature, its, changes);
            }
        });

        // A message without any case still gets an entry, so that the gap shows in the result.
        foreach (var path in Missing(cases)) seen.Requests[path] = "is not in the record";
        return seen;
    }

    private sealed record Seen(ConcurrentDictionary<string, string> Requests, ConcurrentDictionary<string, string> Weeks);
}
