namespace Brenvale.Game.Network;

/// <summary>The moment at which something ends, by the game's clock. The default value is long over.</summary>
public readonly record struct Deadline(DateTime End)
{
    /// <summary>Never less than zero.</summary>
    public TimeSpan Left => IsOver ? TimeSpan.Zero : End - TimeManager.Now;

    /// <summary>Rounded up, so that it is 0 only when the time is over.</summary>
    public long SecondsLeft => (long)Math.Ceiling(Left.TotalSeconds);

    public bool IsOver => TimeManager.Now >= End;

    /// <summary>For a server that tells how long is left: call this when its reply arrives.</summary>
    public static Deadline In(TimeSpan left) => new(TimeManager.Now + left);

    /// <summary>For a server that tells the end, in milliseconds since 1970.</summary>
    public static Deadline AtTimestamp(long milliseconds) => new(U2TimeUtils.ConvertLongToDateTime(milliseconds));
}
