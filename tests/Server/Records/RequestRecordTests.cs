using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>What every message pays and takes, and what it answers, the first and the second time.</summary>
public sealed class RequestRecordTests : DrawTest
{
    private const int RunsToWrite = 3, MinutesBetweenRuns = 7;

    /// <summary>Each meets other events.</summary>
    private static readonly int[] days = [0, 5, 12, 19, 26, 33, 47];
    private readonly RecordFile file = new("Server/Records/Requests.txt");
    private readonly DateTimeOffset start;

    public RequestRecordTests() => start = Clock.Now;

    [Fact]
    public async Task ARequestDoesWhatTheRecordSays()
    {
        if (!RecordFile.IsWriting)
        {
            RecordFile.Compare((file, await Play([.. file.Read().Keys.Select(RequestCase.Parse)], 0)));
            return;
        }

        var cases = await Search();
        var runs = new List<Dictionary<string, string>>();
        for (var run = 0; run < RunsToWrite; run++) runs.Add(await Play(cases, run));
        file.Write([.. runs]);
    }

    private async Task<List<RequestCase>> Search()
    {
        RequestSearch? search = null;
        await EachDay(days, 0, async (walk, day) => await (search ??= new(walk)).SearchDay(day));
        return [.. search!.Cases];
    }

    private async Task<Dictionary<string, string>> Play(List<RequestCase> cases, int run)
    {
        var seen = new Dictionary<string, string>();
        await EachDay(cases.Select(request => request.Day), run, async (walk, day) =>
        {
            foreach (var request in cases.Where(request => request.Day == day)) seen[$"{request}"] = (await walk.Play(request)).Text;
        });
        var tried = cases.ConvertAll(request => request.Path).ToHashSet();
        foreach (var path in RequestWalk.Paths.Where(path => !tried.Contains(path))) seen[path] = "is not in the record";
        return seen;
    }

    /// <summary>A new server for each run, with other draws and a somewhat later clock.</summary>
    private async Task EachDay(IEnumerable<int> days, int run, Func<RequestWalk, int, Task> play)
    {
        Restart();
        if (Directory.Exists(Path.Combine(Folder, "data"))) Directory.Delete(Path.Combine(Folder, "data"), recursive: true);
        Clock.Now = start.AddMinutes(run * MinutesBetweenRuns);
        using var walk = new RequestWalk(await LogIn(), Folder, Server, run + 1);
        foreach (var day in days.Distinct().Order())
        {
            Clock.Now = start.AddDays(day).AddMinutes(run * MinutesBetweenRuns);
            await walk.BeginDay();
            await play(walk, day);
        }
    }
}
