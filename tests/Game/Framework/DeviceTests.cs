/*
 * Checks how the quality is chosen from the device's hardware, and how it drops after a slow
 * minute of play.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class DeviceTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Little memory or an old device outweighs everything else: 8192 with the flag set still gives
    /// FAST. With enough memory and graphics, the number of cores decides.
    /// </summary>
    [Theory]
    [InlineData(1024, 4096, 8, false, DeviceQuality.FAST)]
    [InlineData(8192, 4096, 8, true, DeviceQuality.FAST)]
    [InlineData(3072, 4096, 8, false, DeviceQuality.LOW)]
    [InlineData(6144, 256, 8, false, DeviceQuality.LOW)]
    [InlineData(6144, 2048, 4, false, DeviceQuality.MID)]
    [InlineData(6144, 2048, 2, false, DeviceQuality.NORMAL)]
    public void TheDeviceDecidesHowFineTheGameLooks(int memory, int graphics, int cores, bool isOld, DeviceQuality expected) =>
        Assert.Equal(expected, DeviceManager.Choose(memory, graphics, cores, isOld));

    [Fact]
    public void ALevelThatRunsTooSlowlyLowersTheQualityByOneStep()
    {
        var device = DeviceManager.Instance;
        device.SetGameQuality(DeviceQuality.MID);
        app.Clock.TargetFrameRate = 60;
        // Counting begins one second short of 300, and a slow minute then has no effect.
        app.Step(299);
        device.StartCountFPS();
        RunMinute(40);
        Assert.Equal(DeviceQuality.MID, device.QualityLevel);

        app.Step(2);
        device.StartCountFPS();
        // 58 of 60 frames is near enough to the target, so the quality stays.
        RunMinute(58);
        Assert.Equal(DeviceQuality.MID, device.QualityLevel);

        app.Step(300);
        app.Clock.TargetFrameRate = 60;
        device.StartCountFPS();
        RunMinute(40);
        Assert.Equal((DeviceQuality.NORMAL, 2), (device.QualityLevel, Quality.Current.Level));
        // Counting wasn't started again, so a second slow minute doesn't cost another step.
        RunMinute(40);
        Assert.Equal(DeviceQuality.NORMAL, device.QualityLevel);
    }

    /// <summary>
    /// Steps slightly more than a minute, so that rounding can't leave it short: at 40 frames a
    /// second that is 2404 steps of 0.025 seconds.
    /// </summary>
    private void RunMinute(int framesPerSecond)
    {
        for (var i = 0; i < 60.1f * framesPerSecond; i++) app.Step(1f / framesPerSecond);
    }
}
