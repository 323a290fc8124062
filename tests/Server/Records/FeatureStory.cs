using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>A long game with one feature, over some of its rounds.</summary>
/// <param name="pages">Those of the feature.</param>
internal sealed class FeatureStory(RequestWalk walk, StatePages pages)
{
    private readonly Dictionary<string, RequestOutcome> last = [];
    private List<JsonElement?> state = [];
    private bool hasPaused;

    /// <summary>
    /// Sends the steps one after another, and tells what each has brought. Before and after a pause, and at the end, it also tells what has
    /// changed on the feature's pages.
    /// </summary>
    public async Task<Dictionary<string, string>> Play(IReadOnlyList<RequestCase> steps)
    {
        state = await pages.Read();
        var seen = new Dictionary<string, string>();
        for (var i = 0; i < steps.Count; i++)
        {
            var outcome = await Send(steps[i]);
            var isLast = steps[i].Path == RequestWalk.Pause || i + 1 == steps.Count || steps[i + 1].Path == RequestWalk.Pause;
            var changes = isLast ? await ReadPages() : "";
            seen[$"{i + 1:000} {steps[i]}"] = changes == "" ? outcome : $"{outcome}; {changes}";
        }

        return seen;
    }

    /// <summary>The step of a line in a record.</summary>
    public static RequestCase StepOf(string name) => RequestCase.Parse(name[(name.IndexOf(' ') + 1)..]);

    private async Task<string> Send(RequestCase step)
    {
        hasPaused |= step.Earlier.Append(step).Any(each => each.Path == RequestWalk.Pause);
        foreach (var first in step.Earlier) await walk.Send(first);
        var outcome = await walk.Send(step);
        var text = last.TryGetValue(step.Path, out var earlier) ? outcome.Against(earlier) : $"{outcome}";
        last[step.Path] = outcome;
        return text;
    }

    private async Task<string> ReadPages()
    {
        var (before, isLater) = (state, hasPaused);
        (state, hasPaused) = (await pages.Read(), false);
        return pages.Compare(before, state, withOpenStates: !isLater);
    }
}
