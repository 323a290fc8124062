namespace Brenvale.Game.Tests.Economy;

/// <summary>The models that events have asked a player for, and how many of them were no news.</summary>
internal sealed class AskedModels
{
    private const int Memory = 14;

    private readonly Dictionary<int, int> dayBuilt = [];
    private readonly Dictionary<string, int> last = [];

    /// <summary>Those of the week, with whether the player had built them in the two weeks before.</summary>
    public List<(string Event, int Level, bool IsRepeated)> OfWeek { get; private set; } = [];

    public void StartWeek() => OfWeek = [];

    /// <summary>The player has built a model.</summary>
    public void Build(int level, int day) => dayBuilt[level] = day;

    /// <summary>The player builds what an event asks for. Another try at the same model is no further question.</summary>
    public void Ask(string name, int level, int day)
    {
        if (last.GetValueOrDefault(name) != level)
            OfWeek.Add((name, level, dayBuilt.TryGetValue(level, out var built) && day - built <= Memory));
        last[name] = level;
        Build(level, day);
    }
}
