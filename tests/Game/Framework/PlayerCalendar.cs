namespace Brenvale.Game.Tests.Framework;

/// <summary>A calendar that stands still, on the clock of a player eight hours ahead of universal time or in the given zone.</summary>
internal sealed class PlayerCalendar(DateTime utcNow, TimeZoneInfo? zone = null) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone { get; } =
        zone ?? TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(8), "Home", "Home");

    public override DateTimeOffset GetUtcNow() => new(utcNow, TimeSpan.Zero);
}
