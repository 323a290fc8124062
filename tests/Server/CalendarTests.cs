/*
 * Tests the calendar rules without a server: which round a moment falls into, and which kits a
 * player may get. The moments are written at the winter offset of Los Angeles, the zone in which
 * the days are counted.
 */
using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class CalendarTests
{
    private static readonly LocalDays days = new(TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles"));

    /// <summary>
    /// Five days and a pause of two make a cycle of seven, so rounds begin on January 8, 15 and 22.
    /// In the pause the last round is still told, as ended. With two kits, the third round has the
    /// first kit again.
    /// </summary>
    [Theory]
    [InlineData("2024-01-07 23:59", 0, ActivityOpenStateEnum.UnStarted, 0)]
    [InlineData("2024-01-08 00:00", 1, ActivityOpenStateEnum.Started, 11)]
    [InlineData("2024-01-12 23:59", 1, ActivityOpenStateEnum.Started, 11)]
    [InlineData("2024-01-13 00:00", 1, ActivityOpenStateEnum.Ended, 11)]
    [InlineData("2024-01-15 00:00", 2, ActivityOpenStateEnum.Started, 22)]
    [InlineData("2024-01-22 12:00", 3, ActivityOpenStateEnum.Started, 11)]
    public void RoundsRecurWithTheirPauseAndTakeTheKitsInTurn(string time, int number, ActivityOpenStateEnum state, int kit)
    {
        var now = DateTimeOffset.Parse(time + "-08:00", CultureInfo.InvariantCulture);

        var round = new Schedule(Days: 5, Pause: 2, Offset: 7, Kits: [11, 22]).At(days, now);

        Assert.Equal((number, state, kit), (round.Number, round.State, round.Kit));
    }

    /// <param name="minutes">Since the midnight before the player joined.</param>
    [Theory]
    [InlineData((5 * 1440) - 1, true)]
    [InlineData(5 * 1440, false)]
    public void ASingleRoundLastsItsWholeDays(int minutes, bool isRunning)
    {
        // The player joins at 9:00, but the five days count from midnight: minute 7199 is inside,
        // minute 7200 is not.
        var day = new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.FromHours(-8));
        Assert.Equal(isRunning, new Schedule(Days: 5, OncePerPlayer: true).From(days, day.AddHours(9), day.AddMinutes(minutes)).IsRunning);
    }

    /// <summary>
    /// No days, or a cycle of 5 - 5 = 0 days, gives the default value instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(5, -5)]
    public void ARuleThatMakesNoSenseOpensNothing(int length, int pause) =>
        Assert.Equal(default, new Schedule(length, pause).At(days, new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero)));

    /// <summary>
    /// The first threshold adds one kit and the last one adds both that remain. A negative
    /// membership counts as a new one.
    /// </summary>
    [Theory]
    [InlineData(-3, new[] { 11 })]
    [InlineData(0, new[] { 11 })]
    [InlineData(40, new[] { 11, 22 })]
    [InlineData(89, new[] { 11, 22 })]
    [InlineData(90, new[] { 11, 22, 33, 44 })]
    public void NewPlayersWaitForSomeKits(int membership, int[] kits)
    {
        var schedule = new Schedule(Days: 5, Kits: [11, 22, 33, 44], NewKitsAfter: [40, 90]);

        Assert.Equal(kits, schedule.KitsAfter(TimeSpan.FromDays(membership)));
    }
}
