/*
 * Replays each story in the folder and compares what its steps bring now with the record, or
 * writes it anew. The steps come from the record's own lines, so a story file is both the script
 * and the expected result. An empty file has no steps, and a search then finds some before they
 * are played. Several walks run at once and take story names from one queue.
 */
using System.Collections.Concurrent;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>What long games with single features bring, step by step.</summary>
public sealed class FeatureRecordTests
{
    private const string Folder = "Server/Records/Stories";
    private const int Players = 4, HoursOfDay = 24;

    private static readonly ILookup<string, RequestCase> features =
        RequestRecordTests.ReadCases().ToLookup(request => RequestRoutes.FeatureOf(request.Path));

    [Fact]
    public async Task AFeatureIsPlayedAsItsStoriesSay()
    {
        var seen = new ConcurrentDictionary<string, Dictionary<string, string>>();
        var names = Directory.GetFiles(RecordFile.PathOf(Folder)).Select(file => Path.GetFileNameWithoutExtension(file)!);
        var waiting = new ConcurrentQueue<string>(names);
        await Parallel.ForAsync(0, Players, async (_, _) =>
        {
            // One walk plays many stories, so each of them has to begin with a return to the
            // start.
            using var walk = await RequestWalk.Begin(0);
            while (waiting.TryDequeue(out var name)) seen[name] = await Play(walk, name);
        });

        if (!RecordFile.IsWriting) RecordFile.Compare([.. seen.Select(story => (FileOf(story.Key), story.Value))]);
        else foreach (var (name, story) in seen) FileOf(name).Write(story);
    }

    /// <param name="name">That of a feature, perhaps with a hyphen and more words. An empty file gets a new story.</param>
    private static async Task<Dictionary<string, string>> Play(RequestWalk walk, string name)
    {
        // The part before the first hyphen must name a feature that has request cases: "shop-late"
        // would use those of "shop".
        var feature = features[name.Split('-')[0]].ToList();
        var steps = FileOf(name).Read().Keys.Select(FeatureStory.StepOf).ToList();
        await Begin();
        var pages = await StatePages.Choose(walk, feature);
        if (steps.Count == 0)
        {
            var known = feature.SelectMany(request => request.Earlier.Append(request)).Where(request => request.Path != RequestWalk.Pause);
            steps = await new StorySearch(walk, pages, [.. known]).Search();
            // The search has used the same walk, so the story starts over from the chosen day.
            await Begin();
        }

        return await new FeatureStory(walk, pages).Play(steps);

        // On the day on which the most of its messages are granted.
        Task Begin()
        {
            walk.Return();
            // With requests on days 0, 5 and 5 the wait is 24 * 5 = 120 hours.
            return walk.Wait(HoursOfDay * feature.GroupBy(request => request.Day).MaxBy(day => day.Count())!.Key);
        }
    }

    private static RecordFile FileOf(string name) => new($"{Folder}/{name}.txt");
}
