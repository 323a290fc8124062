/*
 * Builds a story step by step: FindStep tries random requests from one state and takes each back
 * until one is granted, stores something and shows news. That one stays in force, and the next
 * search starts from it. Pauses between the stretches bring other days. What was told is
 * remembered for the whole search, so the same news does not earn a second step.
 */
namespace Brenvale.Server.Tests.Records;

/// <summary>Plays with a feature at random, and keeps the steps that show something new.</summary>
/// <param name="known">Requests of the feature that have been granted, at least after others.</param>
internal sealed class StorySearch(RequestWalk walk, StatePages pages, IReadOnlyList<RequestCase> known)
{
    private const int Attempts = 200, MostSteps = 50, RareStep = 8, ShortValue = 2;

    /// <summary>In hours. The last ones lead to the next rounds of most events.</summary>
    private static readonly int[] pauses = [24, 24, 7 * 24, 14 * 24, 28 * 24];

    /// <summary>What is done elsewhere counts for many features.</summary>
    private static readonly string[] everywhere = ["receipt/book", "finishEvent"];

    /// <summary>
    /// The first known request decides the feature, so the list must not be empty.
    /// </summary>
    private readonly string[] paths =
        [.. RequestRoutes.Paths.Where(path => RequestRoutes.FeatureOf(path) == RequestRoutes.FeatureOf(known[0].Path))];
    /// <summary>
    /// Fixed seeds let a search draw the same again, as long as the server replies the same.
    /// </summary>
    private readonly Random random = new(1);
    private readonly RequestMaker maker = new(new Random(1));
    private readonly HashSet<string> told = [];

    public async Task<List<RequestCase>> Search()
    {
        var steps = new List<RequestCase>();
        foreach (var hours in pauses)
        {
            // Each of the five stretches gets at most 50 / 5 = 10 steps, and ends sooner when no
            // attempt finds one. The pause follows in either case.
            for (var count = 0; count < MostSteps / pauses.Length && await FindStep() is { } step; count++) steps.Add(step);
            steps.Add(RequestWalk.PauseOf(hours));
            await walk.Send(steps[^1]);
        }

        return steps;
    }

    private async Task<RequestCase?> FindStep()
    {
        var before = await pages.Read();
        var (stored, draws) = (walk.Stored, walk.Draws);
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            var request = Draw();
            var outcome = await walk.Send(request);
            maker.Learn(request.Path, outcome.Reply);
            if (outcome.IsOk && walk.Stored > stored && await IsNew(request.Path, outcome))
            {
                maker.LearnGranted(request);
                return request;
            }

            // Rows and draws both go back, so that the next attempt meets the same state and the
            // same chance.
            walk.Return(stored, draws);
        }

        return null;

        async Task<bool> IsNew(string path, RequestOutcome outcome)
        {
            var changes = pages.Compare(before, await pages.Read(), outcome.Counts);
            // Only short new values count, or a growing number would be news each time. In "12→7"
            // the arrow and what follows are 2 long, which is within 3; in "0→100" they are 4,
            // which is too long.
            var news = changes.Split(", ").Where(change => change.Length - change.LastIndexOf('→') <= ShortValue + 1).ToList();
            if (!everywhere.Contains(path)) news.Add($"{path} {string.Join(' ', outcome.Goods.Keys)}");
            // Count goes through the whole list, where Any would stop at the first news and leave
            // the rest to count again later.
            return news.Count(told.Add) > 0;
        }
    }

    /// <summary>
    /// Half of the draws repeat a known request. Of the others one in eight takes a path from
    /// everywhere, which is one in sixteen of all.
    /// </summary>
    private RequestCase Draw()
    {
        if (random.Next(2) == 0) return known[random.Next(known.Count)] with { Before = "", Day = 0 };
        var choice = random.Next(RareStep) == 0 ? everywhere : paths;
        var path = choice[random.Next(choice.Length)];
        return new(path, maker.Make(path, random.Next(Attempts)), "", 0);
    }
}
