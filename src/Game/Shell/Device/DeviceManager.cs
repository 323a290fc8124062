/*
 * Picks a quality level from the device's memory, processor cores and graphics, then lowers it by
 * measurement. Init runs once, either directly or through SetGameQuality, and the level it picks
 * also fixes the target frame rate. StartCountFPS opens a count that OnFrame carries on for a
 * minute; a result too far below the target costs one level. The wanted shadow state is remembered
 * apart from the level, so that it can be applied again after such a drop.
 */
using System.Runtime.InteropServices;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Shell;

/// <summary>Chooses the graphics quality, and lowers it while the frame rate is too low.</summary>
public sealed class DeviceManager : KeptSingleton<DeviceManager>
{
    private const float SecondsBetweenMeasurements = 300;
    private const float MeasuredSeconds = 60;
    private const int ToleratedFrames = 5;
    private const float CoarseDragThreshold = 8;

    private DeviceQuality defaultQuality = DeviceQuality.NONE;
    private bool isInited;
    private bool isCanCountFps;
    private float lastCountFpsTimeStamp;
    private int frameCount;
    private bool isInBackground;
    private bool isSettingShadow = true;
    private bool currentShadowState = true;

    public DeviceQuality QualityLevel { get; private set; } = DeviceQuality.MID;

    public void Init()
    {
        if (isInited) return;
        // Set before the work below, because SetGameQuality calls Init again and would otherwise
        // recurse without end.
        isInited = true;

        var (device, screen) = (App.Current.Get<Device>(), App.Current.Screen);
        Log.Info($"memoryNum: {device.Memory}, cpuCoreCount: {device.Cores}, processorType: {RuntimeInformation.ProcessArchitecture}, " +
            $"currentResolution: {screen.Width} x {screen.Height}, graphicsDeviceType: {device.GraphicsName}, "
            + $"graphicsMemorySize: {device.GraphicsMemory}");
        defaultQuality = Choose(device.Memory, device.GraphicsMemory, device.Cores,
            device.GraphicsName.Contains("OpenGL ES 2", StringComparison.Ordinal));
        Log.Info($"current Quality:{defaultQuality}");
        SetGameQuality(defaultQuality);

        // The wait between measurements starts here, so the first one can't begin until five
        // minutes after Init.
        lastCountFpsTimeStamp = App.Current.Clock.RealTime;
        if (device.Model.Contains("samsung", StringComparison.OrdinalIgnoreCase))
            App.Current.Get<PointerEvents>().DragThreshold = CoarseDragThreshold;
        isSettingShadow = FirebaseMgr.GetFirebaseBoolean("BV_FirebaseShadowSetting", true);
    }

    public void SetGameQuality(DeviceQuality level)
    {
        Init();
        Quality.Current.Level = Math.Clamp((int)level, 0, Quality.Current.Names.Count - 1);
        QualityLevel = level;
        // The target follows the level chosen at the start, not the one passed in, so a later drop
        // from NORMAL to LOW still aims at 60.
        App.Current.Clock.TargetFrameRate = defaultQuality <= DeviceQuality.LOW ? 30 : 60;
    }

    /// <summary>Measures the first minute of a level, at most once in five minutes.</summary>
    public void StartCountFPS()
    {
        var now = App.Current.Clock.RealTime;
        if (now - lastCountFpsTimeStamp < SecondsBetweenMeasurements) return;
        (isCanCountFps, frameCount, lastCountFpsTimeStamp) = (true, 0, now);
    }

    /// <summary>
    /// The time stamp stays, so a count that is broken off still uses up the five minutes.
    /// </summary>
    public void EndCountFPS() => (isCanCountFps, frameCount) = (false, 0);

    public void SetShadowStatus(bool isShadow)
    {
        if (!isSettingShadow) return;
        currentShadowState = isShadow;
        ResetCurrentShadowState();
    }

    public void ResetCurrentShadowState()
    {
        // With the remote setting off, the shadows stay as the engine has them.
        if (isSettingShadow) Quality.Current.HasShadows = currentShadowState;
    }

    /// <summary>The finest level is never chosen by itself.</summary>
    internal static DeviceQuality Choose(int memory, int graphicsMemory, int cores, bool hasOldGraphics)
    {
        if (memory <= 1024 || hasOldGraphics) return DeviceQuality.FAST;
        if (memory <= 3072 || graphicsMemory <= 256) return DeviceQuality.LOW;
        return cores >= 4 ? DeviceQuality.MID : DeviceQuality.NORMAL;
    }

    protected override void OnFocus(bool hasFocus) => isInBackground = !hasFocus;

    protected override void OnFrame()
    {
        // A window in the background is slow on purpose.
        if (isInBackground) EndCountFPS();
        if (!isCanCountFps) return;
        frameCount++;
        var now = App.Current.Clock.RealTime;
        if (now - lastCountFpsTimeStamp < MeasuredSeconds) return;

        // The fraction is cut off: at a target of 60, 3299 frames in the minute give 54 and lower
        // the level, while 3300 give 55 and keep it.
        var framesPerSecond = (int)(frameCount / MeasuredSeconds);
        (isCanCountFps, frameCount, lastCountFpsTimeStamp) = (false, 0, now);
        if (framesPerSecond >= App.Current.Clock.TargetFrameRate - ToleratedFrames) return;

        SetGameQuality((DeviceQuality)Math.Max((int)QualityLevel - 1, (int)DeviceQuality.FAST));
        ResetCurrentShadowState();
    }
}
