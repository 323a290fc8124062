namespace Brenvale.Game.Tests.Economy;

/// <summary>The models that events have asked a player for, and how many of them were no news.</summary>
internal sealed class AskedModels
{
    private const int Memory = 14;

    private readonly Dictionary<int, (string Reason, int Day)> builds = [];
    private readonly Dictionary<string, int> last = [];

    /// <summary>Those of the week, with the reason for which the player had built them in the two weeks before.</summary>
    public List<(string Event, int Level, string? BuiltFor)> OfWeek { get; private set; } = [];

    public void StartWeek() => OfWeek = [];

    /// <summary>The player has built a model.</summary>
    /// <param name="reason">An event, or what else made the player choose it.</param>
    public void Build(string reason, int level, int day) => builds[level] = (reason, day);

    /// <summary>The player builds what an event asks for. Another try at the same model is no further question.</summary>
    public void Ask(string name, int level, int day)
    {
        if (last.GetValueOrDefault(name) != level)
            OfWeek.Add((name, level, builds.TryGetValue(level, out var built) && day - built.Day <= Memory ? built.Reason : null));
        last[name] = level;
        Build(name, level, day);
    }
}
