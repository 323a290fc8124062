using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Records;

/// <summary>What each step of a story has sent and reported, by way of the player's event log.</summary>
internal static partial class StepLog
{
    public const string Sends = "sends", Reports = "reports";

    private const string Step = "step", Message = "message";
    private const int LengthOfKind = 12;

    /// <summary>For an application that has just started.</summary>
    public static void Watch(App app) =>
        NetWorkManager.OnReplied.Add((request, reply) => app.Get<EventLog>().Write(Message, SentMessage.Describe(request, reply)));

    /// <summary>From now on, everything belongs to this step.</summary>
    public static void Begin(App app, string step) => app.Get<EventLog>().Write(Step, step);

    /// <summary>The lines that stand below the steps, by the names of both.</summary>
    public static IEnumerable<(string Step, string Name, string Text)> Read(App app)
    {
        var step = "";
        List<(string Step, string Name, string Text)> entries = [];
        foreach (var line in KitsTest.EventsOf(app))
        {
            var (kind, text) = (line[..LengthOfKind].TrimEnd(), Time().Replace(line[LengthOfKind..], ""));
            if (kind == Step) step = text;
            else entries.Add((step, kind == Message ? Sends : Reports, text));
        }

        return entries.GroupBy(entry => (entry.Step, entry.Name), entry => entry.Text)
            .Select(line => (line.Key.Step, line.Key.Name, string.Join("; ", line.CountBy(text => text).Select(Count))));
    }

    private static string Count(KeyValuePair<string, int> entry) => entry.Value == 1 ? entry.Key : $"{entry.Key} ×{entry.Value}";

    [GeneratedRegex(@"&uptime=\d+")]
    private static partial Regex Time();
}
