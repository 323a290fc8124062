namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>A level that is built to light a star. It is kept on the device until the server knows how it ended.</summary>
/// <param name="Day">The day whose time it uses.</param>
internal sealed record StarAttempt(int Floor, int Star, int Day)
{
    /// <summary>The seconds left on the clock; below 0 once the server was told.</summary>
    public int Left { get; init; }

    /// <summary>All seconds that the level had.</summary>
    public int Total { get; init; }

    public bool IsWon { get; init; }

    public bool HasBought { get; init; }

    public bool HasWatched { get; init; }

    /// <summary>More seconds were asked for, and no reply has come.</summary>
    public bool AwaitsSeconds { get; init; }

    /// <summary>What it has left of today's time; -1 when it does not use that.</summary>
    public int LeftToday => Day == Today ? Left : -1;

    public int SecondsUsed => Total - Left;

    public int HasExtraTime => HasBought || HasWatched ? 1 : 0;

    private static int Today => DateOnly.FromDateTime(TimeManager.Now).DayNumber;

    public static StarAttempt Begin(int floor, int star, int seconds) => new(floor, star, Today) { Left = seconds, Total = seconds };
}
