using Brenvale.Engine;

namespace Brenvale.Game.Tests.Sessions;

/// <summary>
/// What the managers of a running game keep while the player is at home. It must be what a restarted game begins with, except for the
/// values in KeptValues.txt. Those come with a reason, and some with a value with which stories begin.
/// </summary>
internal sealed class KeptValues
{
    private static readonly Dictionary<string, string?> expected = File
        .ReadLines(Path.Combine(AppContext.BaseDirectory, "Sessions/KeptValues.txt")).Select(line => line.Split("  ")[0].Split(" = "))
        .ToDictionary(entry => entry[0], entry => entry.ElementAtOrDefault(1));

    private readonly Dictionary<string, string> values;

    private KeptValues(App app) => values = ManagerFields.Of(app).Where(field => !IsExpected(field.Name))
        .DistinctBy(field => field.Name).ToDictionary(field => field.Name, field => field.Text);

    public static KeptValues Of(App app) => new(app);

    /// <summary>Makes a game that has just started one in which the player has played before.</summary>
    public static void Begin(App app)
    {
        var kept = expected.Where(entry => entry.Value is not null).ToList();
        foreach (var manager in kept.Select(entry => entry.Key.Split('.')[0]).Distinct()) ManagerFields.Use(manager);
        var fields = ManagerFields.Of(app).DistinctBy(field => field.Name).ToDictionary(field => field.Name);
        foreach (var (name, value) in kept) fields[name].Text = value!;
    }

    /// <summary>What has changed by a restart, as far as both games have used the manager.</summary>
    public IEnumerable<string> ChangesTo(KeptValues restarted) =>
        from value in values
        where restarted.values.TryGetValue(value.Key, out var later) && later != value.Value
        select $"{value.Key} is {value.Value}, and {restarted.values[value.Key]} after a restart";

    /// <summary>An entry also stands for all that is below it.</summary>
    private static bool IsExpected(string name) =>
        expected.ContainsKey(name) || (name.LastIndexOf('.') is > 0 and var end && IsExpected(name[..end]));
}
