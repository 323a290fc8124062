/*
 * Searches one day for requests that the server grants, in three rounds: every message once, then
 * each wanted message with many attempts, then random games with whole features for what is still
 * not granted. All rounds share one RequestMaker, which learns from each reply, so the earlier
 * rounds feed the later ones. Add gathers the results by route, in found or refused, and Search
 * returns those of the wanted messages.
 */
namespace Brenvale.Server.Tests.Records;

/// <summary>
/// Finds requests of every message that the server grants on a day, so that a record can be written of them. What is refused at first is
/// tried in random play with the other messages of its feature, and then without each step that it doesn't need.
/// </summary>
/// <param name="wanted">The messages that it looks for.</param>
internal sealed class RequestSearch(RequestWalk walk, int day, HashSet<string> wanted)
{
    private const int Attempts = 120, Games = 12, Steps = 25, MostOfEach = 4, MostSteps = 8, RareStep = 12;
    private static readonly int[] pauses = [1, 24];
    private static readonly string[] everywhere = ["receipt/book"];

    /// <summary>
    /// Both generators start from the day, so a search of the same day draws the same numbers as
    /// long as the replies are the same. They are separate, so draws in one don't shift the other.
    /// </summary>
    private readonly Random random = new(day + 1);
    private readonly RequestMaker maker = new(new Random(day + 1));
    private readonly Dictionary<string, List<FoundRequest>> found = [];
    private readonly Dictionary<string, FoundRequest> refused = [];

    public async Task<IEnumerable<FoundRequest>> Search()
    {
        // Messages that are not wanted are tried as well, because their replies teach the maker
        // numbers of their feature.
        foreach (var path in RequestRoutes.Paths) await Try(path, 1);
        foreach (var path in wanted)
        {
            for (var attempt = 0; attempt < Attempts && CountOf(path) < MostOfEach; attempt++) await Try(path, attempt);
        }

        foreach (var feature in RequestRoutes.Paths.GroupBy(RequestRoutes.FeatureOf)) await Play([.. feature]);
        // A refused request is returned even if the same message was granted elsewhere; the caller
        // has to choose between them.
        return found.Values.SelectMany(requests => requests).Concat(refused.Values).Where(item => wanted.Contains(item.Request.Route));
    }

    private int CountOf(string path) => found.GetValueOrDefault(path)?.Count ?? 0;

    private async Task Try(string path, int attempt)
    {
        walk.Return();
        var request = new RequestCase(path, maker.Make(path, attempt), "", day);
        var outcome = await walk.Send(request);
        maker.Learn(path, outcome.Reply);
        Add(request, outcome);
    }

    /// <summary>
    /// Keeps the first refusal of each message, and up to four granted requests that are unlike
    /// each other.
    /// </summary>
    private void Add(RequestCase request, RequestOutcome outcome)
    {
        var item = new FoundRequest(request, outcome);
        if (!outcome.IsOk) refused.TryAdd(request.Route, item);
        else if (!found.TryGetValue(request.Route, out var others)) found[request.Route] = [item];
        else if (others.Count < MostOfEach && others.TrueForAll(other => !item.IsLike(other))) others.Add(item);
    }

    /// <summary>Plays with a feature until each of its messages has been granted.</summary>
    private async Task Play(List<string> paths)
    {
        // A game ends at the first grant of a wanted message that had none, so each game settles
        // one message at most. If AddShortest then adds nothing, the message stays open for the
        // next game.
        for (var game = 0; game < Games && paths.Exists(path => wanted.Contains(path) && CountOf(path) == 0); game++)
        {
            walk.Return();
            var steps = new List<RequestCase>();
            for (var step = 0; step < Steps; step++)
            {
                var request = Draw(paths);
                var outcome = await walk.Send(request);
                maker.Learn(request.Path, outcome.Reply);
                // A refused request still teaches the maker, but is not kept as a step.
                if (!outcome.IsOk) continue;

                if (wanted.Contains(request.Path) && CountOf(request.Path) == 0)
                {
                    await AddShortest(request, outcome, steps);
                    break;
                }

                if (request.Path != RequestWalk.Pause) maker.LearnGranted(request);
                steps.Add(request);
            }
        }
    }

    private RequestCase Draw(List<string> paths)
    {
        // One draw in twelve is a pause, one comes from the messages useful everywhere, and the
        // other ten come from the feature itself.
        var rare = random.Next(RareStep);
        if (rare == 0) return RequestWalk.PauseOf(pauses[random.Next(pauses.Length)]) with { Day = day };
        var choice = rare == 1 ? everywhere : [.. paths];
        var path = choice[random.Next(choice.Length)];
        return new(path, maker.Make(path, random.Next(Attempts)), "", day);
    }

    /// <summary>Leaves out the earlier steps that the request doesn't need, first many at once.</summary>
    private async Task AddShortest(RequestCase request, RequestOutcome outcome, List<RequestCase> steps)
    {
        // Block sizes shrink by half, rounded up: five steps are tried in blocks of 5, 3, 2 and 1.
        // The step from 1 to 0 is set by hand, as rounding up would stay at 1 forever.
        for (var count = steps.Count; count > 0; count = count == 1 ? 0 : (count + 1) / 2)
        {
            // Goes from the back to the front, so that leaving out a block doesn't move the steps
            // still to be tried.
            for (var from = steps.Count - count; from >= 0; from -= count)
            {
                List<RequestCase> fewer = [.. steps[..from], .. steps[(from + count)..]];
                var (shorter, again) = await Send(request, fewer);
                // A block may go if the request is still granted and still changes goods, or still
                // changes none; the amounts may differ.
                if (again.IsOk && again.Goods.Count > 0 == outcome.Goods.Count > 0) steps = fewer;
            }
        }

        // Sent once more, because the last trial may have been one that failed. A request that
        // still needs more than eight steps, or is now refused, is dropped.
        var (shortest, last) = await Send(request, steps);
        if (steps.Count <= MostSteps && last.IsOk) Add(shortest, last);
    }

    /// <summary>
    /// The steps become part of the request itself, in its Before, and Prepare must come first, so
    /// that they have been played when the request is sent.
    /// </summary>
    private async Task<(RequestCase, RequestOutcome)> Send(RequestCase request, List<RequestCase> steps)
    {
        var whole = request.AfterAll(steps);
        await walk.Prepare(whole);
        return (whole, await walk.Send(whole));
    }
}
