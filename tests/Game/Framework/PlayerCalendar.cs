namespace Brenvale.Game.Tests.Framework;

/// <summary>A calendar that stands still, on the clock of a player eight hours ahead of universal time.</summary>
internal sealed class PlayerCalendar(DateTime utcNow) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(8), "Home", "Home");

    public override DateTimeOffset GetUtcNow() => new(utcNow, TimeSpan.Zero);
}
