namespace Brenvale.Server.Tests;

public sealed class GardenRunTests
{
    /// <param name="minutes">On the clock since the flowers began to grow; it may have been set back, and the run takes an hour.</param>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(59, 59)]
    [InlineData(60, 60)]
    [InlineData(500, 60)]
    public void FlowersGrowOnlyWhileTheirRunLasts(int minutes, int grown)
    {
        var start = new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero);
        var run = new GardenRun { Start = start, End = start.AddHours(1) };
        Assert.Equal(grown, run.GrownMinutes(start.AddMinutes(minutes), length: 60));
    }
}
