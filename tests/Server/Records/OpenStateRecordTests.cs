/*
 * Finds and checks the stored counts at which flags in the reply about open states change. For
 * each day a walk plays that day's requests, gives up its goods and then asks for the states with
 * one count replaced at a time. While writing, a search looks for the counts; otherwise those in
 * the record are tried again, just below and at the limit. The days run in parallel, each with its
 * own walk.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>From which counts on the entrances of the activities tell something else, such as a red dot.</summary>
public sealed partial class OpenStateRecordTests
{
    /// <summary>
    /// Bounds the changes noted for one number, as each takes a search of its own.
    /// </summary>
    private const int MostSteps = 8;

    /// <summary>Each meets other events.</summary>
    private static readonly int[] days = [0, 5, 12, 19, 26, 33, 47];
    private static readonly RecordFile file = new("Server/Records/OpenStates.txt");

    [Fact]
    public async Task ACountChangesThemWhereTheRecordSays()
    {
        // A day without lines in the record gives an empty sequence, so nothing is tried on it.
        var known = file.Read().Keys.Select(Count.Parse).ToLookup(count => count.Day);
        var seen = new ConcurrentDictionary<string, string>();
        await Parallel.ForEachAsync(days, async (day, _) =>
        {
            using var walk = await RequestWalk.Begin(day);
            foreach (var request in RequestRecordTests.ReadCases().Where(request => request.Before == "" && request.Day == day))
                await walk.Send(request);
            walk.Own(walk.Goods.ToDictionary(goods => goods.Key, _ => 0));
            // Made only after the requests and the change of goods, because it keeps the stored
            // state of this moment and returns to it after each question.
            var states = new States(walk);
            var counts = RecordFile.IsWriting ? await Search(day, walk, states) : known[day];
            foreach (var count in counts)
            {
                var (below, at) = (await states.With(count.Name, count.Least - 1), await states.With(count.Name, count.Least));
                // Flags are taken from the reply at the limit: a new one has nothing before its
                // arrow, and one that vanishes isn't listed.
                var changed = at.Keys.Where(flag => below.GetValueOrDefault(flag) != at[flag]);
                seen[$"{count}"] = string.Join(", ", changed.Select(flag => $"{flag} {below.GetValueOrDefault(flag)}→{at[flag]}"));
            }

            walk.ForgetErrors();
        });

        if (RecordFile.IsWriting) file.Write(seen);
        else RecordFile.Compare((file, seen));
    }

    private static async Task<List<Count>> Search(int day, RequestWalk walk, States states)
    {
        var found = new List<Count>();
        foreach (var (name, value) in walk.Numbers.Read())
        {
            var least = 0;
            // Each limit found is the lower end of the next search, so the limits of a number
            // rise. The search ends when the upper end tells the same as the lower one.
            for (var step = 0; step < MostSteps && await FindNext(name, least, value + RequestWalk.Plenty) is { } next; step++)
                found.Add(new(day, name, least = next));
        }

        return found;

        async Task<int?> FindNext(string name, int few, int many)
        {
            var before = await states.With(name, few);
            // Some numbers can't be lower beside the others.
            if (before.Count == 0 || await IsAsBefore(many)) return null;

            // Throughout, few tells the same as at the start and many something else, so they end
            // as neighbours around a change. From 0 to 100 with a change at 3, many falls to 50,
            // 25, 12, 6 and 3, then few rises to 1 and 2, and 3 is the result.
            while (many - few > 1)
            {
                var middle = (few + many) / 2;
                if (await IsAsBefore(middle)) few = middle;
                else many = middle;
            }

            // An empty answer differs from the first one too, so the halving can end where the
            // flags stop coming; that is no limit to record.
            return (await states.With(name, many)).Count > 0 ? many : null;

            async Task<bool> IsAsBefore(int count) => (await states.With(name, count)).SequenceEqual(before);
        }
    }

    /// <summary>What the entrances tell a player who owns nothing.</summary>
    private sealed class States(RequestWalk walk)
    {
        private readonly int stored = walk.Stored;

        /// <summary>All flags while one count is another.</summary>
        public async Task<Dictionary<string, string>> With(string name, int value)
        {
            walk.Numbers.Set(name, value);
            var told = (await walk.Ask(StatePages.OpenStates)).Data;
            // Undoes the replaced count, so that the next question doesn't build on this one.
            walk.Return(stored, 0);
            return told is { } data ? JsonChanges.Values(data).Where(entry => Flag().IsMatch(entry.Key)).ToDictionary() : [];
        }
    }

    /// <summary>
    /// Looks at the end of the path and allows one word after "is": "list[3].isOpen" fits,
    /// "isOpenNow" doesn't.
    /// </summary>
    [GeneratedRegex("(redPoint|[sS]tate|[sS]tatus|is[A-Z][a-z]+)$")]
    private static partial Regex Flag();

    private sealed record Count(int Day, string Name, int Least)
    {
        /// <summary>
        /// Has to remain a single word and a space, as Parse expects the day in second place.
        /// </summary>
        private const string Start = "day ";

        public static Count Parse(string text)
        {
            var words = text.Split(' ');
            // The name is all between the day and the last word, so it may contain spaces: "day 5
            // a b 3" gives 5, "a b" and 3.
            return new(Number(words[1]), string.Join(' ', words[2..^1]), Number(words[^1]));

            static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
        }

        public override string ToString() => $"{Start}{Day} {Name} {Least}";
    }
}
