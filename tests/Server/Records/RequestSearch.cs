namespace Brenvale.Server.Tests.Records;

/// <summary>Finds requests of every message that the server grants, so that a record can be written of them.</summary>
internal sealed class RequestSearch(RequestWalk walk)
{
    private const int Attempts = 120, AttemptsAfterAnother = 10, MostOfEach = 4;
    private readonly RequestMaker maker = new(new Random(1));
    private readonly Dictionary<string, List<RequestCase>> found = [];
    private readonly Dictionary<string, RequestCase> refused = [];

    public IEnumerable<RequestCase> Cases => found.Values.SelectMany(cases => cases)
        .Concat(refused.Where(request => !found.ContainsKey(request.Key)).Select(request => request.Value));

    /// <summary>Looks for the messages that no earlier day has granted.</summary>
    public async Task SearchDay(int day)
    {
        foreach (var path in RequestWalk.Paths) maker.Learn(path, (await walk.Play(new(path, maker.Make(path, 1), "", day))).Data);

        var left = RequestWalk.Paths.Where(path => !found.ContainsKey(path)).ToList();
        foreach (var path in left) await Search(path, day, "", Attempts);
        foreach (var path in left.Where(path => !found.ContainsKey(path)))
        {
            var earlier = found.Where(other => RequestMaker.FeatureOf(other.Key) == RequestMaker.FeatureOf(path))
                .Select(other => other.Value[0]).Where(other => other is { Before: "" } && other.Day == day).ToList();
            foreach (var other in earlier.TakeWhile(_ => !found.ContainsKey(path)))
                await Search(path, day, $"{other.Path} {other.Json}", AttemptsAfterAnother);
        }
    }

    private async Task Search(string path, int day, string before, int attempts)
    {
        var (texts, requests) = (new HashSet<string>(), new HashSet<string>());
        for (var attempt = 0; attempt < attempts && texts.Count < MostOfEach; attempt++)
        {
            var request = new RequestCase(path, maker.Make(path, attempt), before, day);
            if (!requests.Add(request.Json)) continue;
            var outcome = await walk.Play(request);
            if (!outcome.IsOk) refused.TryAdd(path, request);
            else if (texts.Add(outcome.Text.Split(';')[0])) Add(path, request);
        }
    }

    private void Add(string path, RequestCase request)
    {
        if (!found.TryGetValue(path, out var cases)) found[path] = cases = [];
        cases.Add(request);
    }
}
