namespace Brenvale.Server;

/// <summary>The number of the present day, week or round, by which stored state tells whether it still holds.</summary>
/// <param name="AtSetBack">Its number when the server's clock was last set back.</param>
internal readonly record struct CurrentPeriod(int Number, int AtSetBack = -1)
{
    /// <summary>For what has no periods.</summary>
    public static readonly CurrentPeriod AllTime = new(0);

    public static CurrentPeriod Of(Visitor visitor, Func<DateTimeOffset, int> numberAt) =>
        new(numberAt(visitor.Now), numberAt(visitor.SetBack));

    /// <summary>
    /// Whether what was stored under a number belongs to this period. A number that lies ahead was stored while the clock was ahead: it
    /// counts as the period in which the clock was set back.
    /// </summary>
    public bool Holds(int stored) => stored == Number || (stored > Number && AtSetBack == Number);
}
