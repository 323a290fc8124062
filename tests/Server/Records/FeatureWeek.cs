using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Uses one feature again and again for a day, and writes down what adds up, and what a week later has come by itself.</summary>
internal sealed class FeatureWeek(RequestWalk walk, StatePages pages)
{
    private const int Rounds = 4, Week = 7 * 24;
    private State? start, later;

    /// <param name="requests">Those of the feature.</param>
    /// <param name="record">What the record says, or null.</param>
    /// <returns>How the player differs from one who has done nothing, then and after a week.</returns>
    public async Task<(string Day, string Week)> Of(string feature, IEnumerable<RequestCase> requests, string? record)
    {
        if (later is null) await Idle();
        walk.Return();
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var request in requests.Where(request => !request.Earlier.Any(earlier => earlier.Path == RequestWalk.Pause)))
            {
                foreach (var earlier in request.Earlier) await walk.Send(earlier);
                await walk.Send(request);
            }
        }

        var day = await Compare(start!);
        await walk.Wait(Week);
        return (day, await Compare(later!));

        async Task<string> Compare(State idle)
        {
            var outcome = RequestOutcome.Of(idle.Goods, walk.Goods);
            var changes = pages.Compare(idle.Pages, await pages.Read(feature, record), outcome.Counts);
            return changes == "" ? outcome.Change : $"{outcome.Change}; {changes}";
        }
    }

    private async Task Idle()
    {
        walk.Return();
        start = new(walk.Goods, await pages.Read());
        await walk.Wait(Week);
        later = new(walk.Goods, await pages.Read());
    }

    private sealed record State(Dictionary<int, int> Goods, List<JsonElement?> Pages);
}
