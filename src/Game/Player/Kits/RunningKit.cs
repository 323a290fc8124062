namespace Brenvale.Game.Player;

/// <summary>The kit of a running activity, with its theme and the activity's start.</summary>
internal readonly record struct RunningKit(int Kit, int Theme, DateTime Start)
{
    public RunningKit(int kit, DateTime start)
        : this(kit, kit + 1, start)
    {
    }
}
