namespace Brenvale.Game.Player;

/// <summary>The kit of a running activity, with its theme and the activity's start.</summary>
public readonly record struct RunningKit(int Kit, int Theme, DateTime Start)
{
    public RunningKit(int kit, DateTime start)
        : this(kit, kit + 1, start)
    {
    }

    /// <summary>Several kits that start together.</summary>
    public static IEnumerable<RunningKit> Of(bool isRunning, DateTime start, params IEnumerable<int> kits) =>
        isRunning ? kits.Where(kit => kit > 0).Select(kit => new RunningKit(kit, start)) : [];
}
