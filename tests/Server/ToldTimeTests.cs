/*
 * Finds countdowns in the replies to all messages without knowing their names, and checks that
 * they run towards a fixed end. The test reads all numbers, reads them again a minute later and
 * once more after a further day. A number that fell by a minute's worth in the first step counts
 * as a countdown and must have fallen by a day's worth in the second. ReadAll sends the messages,
 * and Collect gives each number a path by which the readings are matched.
 */
using System.Text;
using System.Text.Json;

namespace Brenvale.Server.Tests;

/// <summary>What pages tell of the time that is left, found by itself in the replies to all messages.</summary>
public sealed class ToldTimeTests : DrawTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public async Task ACountdownKeepsItsEndFromDayToDay(int start)
    {
        SkipDays(start);
        var player = await LogIn();
        using var walk = new MessageWalk(Folder);
        await MessageWalk.Visit(player);

        // What a message starts or claims, it does the first time.
        await ReadAll(player, walk);
        var told = await ReadAll(player, walk);
        Clock.Now += TimeSpan.FromMinutes(1);
        var later = await ReadAll(player, walk);
        SkipDays(1);
        var nextDay = await ReadAll(player, walk);

        var (countdowns, faults) = (0, new List<string>());
        foreach (var (name, left) in told)
        {
            // A number that is missing a minute later gives 0 here and is passed over. 60 marks a
            // countdown in seconds, 60,000 one in milliseconds.
            var minute = left - later.GetValueOrDefault(name, left);
            // More than 25 hours must be left, 90,000 in seconds, so that the countdown can't
            // reach its end before the last reading.
            if (minute is not (60 or 60_000) || left <= minute * 25 * 60 || !nextDay.TryGetValue(name, out var then)) continue;

            countdowns++;
            // The last reading is a day and a minute after the first, 1441 minutes, so a countdown
            // in seconds must have lost 86,460.
            if (left - then != minute * (24 * 60 + 1)) faults.Add($"{name}: {left / minute} minutes left, and {then / minute} a day later");
        }

        Assert.Empty(faults);
        // Without this the test would also pass if it recognised no countdown at all.
        Assert.NotEqual(0, countdowns);
    }

    /// <summary>All numbers in the replies, by message and path.</summary>
    private static async Task<Dictionary<string, long>> ReadAll(TestPlayer player, MessageWalk walk)
    {
        const int requests = 3;
        var numbers = new Dictionary<string, long>();
        foreach (var message in MessageWalk.Messages)
        {
            for (var number = 0; number < requests; number++)
            {
                var reply = await player.Send<JsonElement>(message, Encoding.UTF8.GetBytes(walk.Ask(message, number)));
                // Refused requests are left out; their numbers are then missing from this reading.
                if (reply.code == 0) Collect($"{message} {number}", reply.data, numbers);
            }
        }

        return numbers;
    }

    /// <summary>
    /// Walks down through lists and objects; a path looks like "message number.list.0.field". Texts
    /// and numbers with a fraction are passed over.
    /// </summary>
    private static void Collect(string path, JsonElement part, Dictionary<string, long> numbers)
    {
        if (part.ValueKind == JsonValueKind.Number && part.TryGetInt64(out var number)) numbers[path] = number;
        if (part.ValueKind == JsonValueKind.Array)
            foreach (var (index, entry) in part.EnumerateArray().Index()) Collect($"{path}.{index}", entry, numbers);
        if (part.ValueKind == JsonValueKind.Object)
            foreach (var member in part.EnumerateObject()) Collect($"{path}.{member.Name}", member.Value, numbers);
    }
}
