using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A run of the garden: its flowers grow minute by minute and can be picked in parts.</summary>
internal sealed class GardenRun
{
    /// <summary>The game asks for the end of a run once, and up to this much too early.</summary>
    public static readonly TimeSpan Early = TimeSpan.FromSeconds(1);

    public CTreeMainPropertiesType Property { get; set; }

    public DateTimeOffset Start { get; set; }

    public DateTimeOffset End { get; set; }

    public int PickedMinutes { get; set; }

    public DateTimeOffset? LastPick { get; set; }

    /// <summary>Moves the whole run.</summary>
    public void StartAt(DateTimeOffset start) => (Start, End) = (start, End + (start - Start));

    public bool IsOver(DateTimeOffset now) => now >= End - Early;

    /// <summary>The minutes of growth that can be picked.</summary>
    /// <param name="length">The minutes of a whole run, which one that was shortened has, too.</param>
    public int GrownMinutes(DateTimeOffset now, int length) =>
        (IsOver(now) ? length : Math.Clamp((int)(now - Start).TotalMinutes, 0, length - 1)) - PickedMinutes;
}
