/*
 * Follows one player through 112 days in a row and notes, by day and activity type, how each open
 * state differs from that of the day before. The notes are written to the record file or compared
 * with it, as RecordFile.IsWriting says. All days belong to one walk that is not returned to its
 * start in between, so each day builds on those before it.
 */
using System.Text.Json;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>What changes in the open state of each event from one day to the next.</summary>
public sealed class RoundRecordTests
{
    private const int Days = 112, HoursOfDay = 24;

    /// <summary>The times that are left change every day.</summary>
    private const string Countdown = "resTimes ";

    private static readonly RecordFile file = new("Server/Records/Rounds.txt");

    [Fact]
    public async Task AnEventBeginsAndEndsWhenTheRecordSays()
    {
        using var walk = await RequestWalk.Begin(0);
        var (seen, before) = (new Dictionary<string, string>(), await Read(walk));
        for (var day = 1; day <= Days; day++)
        {
            await walk.Wait(HoursOfDay);
            var now = await Read(walk);
            foreach (var (type, state) in now)
            {
                // A state that stays the same for days is noted only on the day it changes. A type
                // that the day before did not have would throw here.
                var changes = JsonChanges.Between(before[type], state)
                    .Where(change => !change.Contains(Countdown, StringComparison.OrdinalIgnoreCase)).ToList();
                if (changes.Count > 0) seen[$"day {day:000} {type}"] = StatePages.Shorten(changes);
            }

            before = now;
        }

        if (RecordFile.IsWriting) file.Write(seen);
        else RecordFile.Compare((file, seen));
    }

    /// <summary>
    /// Ask takes back what the question itself stores, so that reading leaves no trace in the days
    /// that follow.
    /// </summary>
    private static async Task<Dictionary<ActivityOpenStateType, JsonElement>> Read(RequestWalk walk) =>
        (await walk.Ask(StatePages.OpenStates)).Data!.Value.EnumerateArray()
            .ToDictionary(state => (ActivityOpenStateType)state.GetProperty("activityType").GetInt32());
}
