namespace Brenvale.Game.Network;

/// <summary>The moment at which something ends, by the game's clock. The default value is long over.</summary>
public readonly record struct Deadline(DateTime End)
{
    /// <summary>Since 1970: two dates don't tell how long it is from one to the other when the clocks are changed in between.</summary>
    private readonly TimeSpan moment = U2TimeUtils.SinceBegin(End);

    private Deadline(TimeSpan moment) : this(U2TimeUtils.ToLocal(moment)) => this.moment = moment;

    /// <summary>Never less than zero.</summary>
    public TimeSpan Left => IsOver ? TimeSpan.Zero : moment - Now;

    /// <summary>Rounded up, so that it is 0 only when the time is over.</summary>
    public long SecondsLeft => (long)Math.Ceiling(Left.TotalSeconds);

    /// <summary>For "until Sunday": a midnight ends the day before it.</summary>
    public DateTime LastDay => U2TimeUtils.ToLocal(moment - TimeSpan.FromTicks(1)).Date;

    public bool IsOver => Now >= moment;

    private static TimeSpan Now => TimeManager.Moment - DateTimeOffset.UnixEpoch;

    /// <summary>For a server that tells how long is left: call this when its reply arrives.</summary>
    public static Deadline In(TimeSpan left) => new(Now + left);

    /// <summary>For a server that tells the end, in milliseconds since 1970.</summary>
    public static Deadline AtTimestamp(long milliseconds) => new(TimeSpan.FromMilliseconds(milliseconds));
}
