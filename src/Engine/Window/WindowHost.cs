using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>Runs an application in a native window: reads its input, paces its frames, shows its pictures.</summary>
public sealed class WindowHost : IDisposable
{
    private const float FirstFrame = 1f / 60;
    private const int BackgroundFrameRate = 15;
    private const double RefreshMargin = 0.001;
    private readonly App app;
    private readonly bool savesPower;
    private readonly bool skipsIncompleteFrames;
    private readonly WindowInput input = new();
    private readonly AudioOutput? audioOutput;
    private readonly FramePacer pacer;
    private bool hasFocus = true;
    private bool isPaused;
    private bool isClosed;
    private bool hasShownPicture;
    private MouseCursor cursor;

    // The monitor with the window, as it was last seen, and when to look again. Its refresh rate is 0 where the system doesn't tell it.
    private (Vector2 Corner, Vector2 Size, int RefreshRate) monitor;
    private long nextMonitorLook;

    /// <param name="app">The application to run; it must not be running anywhere else.</param>
    /// <param name="options">How the window looks.</param>
    /// <param name="start">Starts the game. Systems take their time to open a window, so it does that meanwhile.</param>
    public WindowHost(App app, WindowOptions? options = null, Action? start = null)
    {
        this.app = app;
        pacer = new FramePacer(ReadEvents);
        options ??= new WindowOptions();
        (savesPower, skipsIncompleteFrames) = (options.SavesPower, options.SkipsIncompleteFrames);
        var (width, height) = (app.Screen.Width, app.Screen.Height);
        NativeHeap.KeepSmall();
        AudioOutput.AskForLongBuffer();
        var starting = Task.Factory.StartNew(
            () => Start(start), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        // The drawing library looks through all fonts of the system when it starts: better while the window opens.
        _ = Task.Run(static () => SKFontManager.Default.FontFamilyCount);
        GraphicsWindow.Open(width, height, app.Options.Name, FlagsOf(options), options.TellFailure);
        // On a desktop that enlarges everything, the library would return from the full screen to a smaller window.
        Raylib.SetWindowSize((int)DesktopSize.X, (int)DesktopSize.Y);
        if (options.FitsMonitor) FitMonitor((float)width / height);
        if (options.IsVisible) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (File.Exists(options.Splash)) ShowSplash(options.Splash);
        if (File.Exists(options.Icon)) SetIcon(options.Icon);
        // Escape is the game's back key.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(270, 480);
        Finish(starting);
        app.MakeCurrent();
        app.Get<Painter>().UseDevice(new RaylibDevice());
        if (options.HasSound) audioOutput = new AudioOutput(app.Get<AudioMixer>(), options.SoundRetryInterval);
        app.Get<Device>().Desktop = new WindowDesktop(app);
        FitScreen();
    }

    /// <summary>False where the system has no display for a window.</summary>
    public static bool CanOpen => XClicks.HasDisplay();

    /// <summary>The window's upper left corner on the desktop.</summary>
    public static Vector2 Position => Raylib.GetWindowPosition();

    /// <summary>The window's size in the desktop's units: on macOS these are larger than pixels.</summary>
    internal static Vector2 DesktopSize => OperatingSystem.IsMacOS()
        ? new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight())
        : new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Runs frames until the game ends or the player closes the window.</summary>
    public void Run()
    {
        while (RunFrame()) { }
    }

    /// <summary>Runs one frame and shows it; false when it was the last one.</summary>
    public bool RunFrame()
    {
        if (isClosed) app.Quit();
        if (app.IsQuitting) return false;

        if (input.TakeFullScreenKey()) ToggleFullScreen();
        TellChanges();
        if (isPaused)
        {
            pacer.Pause();
            return true;
        }

        app.Get<InputState>().Feed(input.Take());
        app.Step(pacer.StartFrame());
        ShowCursor();
        if (!app.Get<Painter>().IsIncomplete) ShowPicture();
        pacer.FinishFrame(FrameSeconds());
        return !app.IsQuitting;
    }

    /// <summary>For a host that steps the application itself: shows every frame that is drawn from now on.</summary>
    public void ShowSteps() => app.Each(FramePhase.End, () =>
    {
        if (app.Get<Painter>().DrawsThisFrame) Raylib.SwapScreenBuffer();
    });

    /// <summary>For a host that steps the application itself: gives the next frame what happened to the window meanwhile.</summary>
    public void FeedInput()
    {
        ReadEvents();
        if (input.TakeFullScreenKey()) ToggleFullScreen();
        FitScreen();
        ShowCursor();
        app.Get<InputState>().Feed(input.Take());
    }

    /// <summary>Collects input for the next frame.</summary>
    public void ReadEvents()
    {
        Raylib.PollInputEvents();
        // The library forgets this the next time it reads events.
        isClosed |= Raylib.WindowShouldClose();
        input.Collect();
    }

    /// <summary>Also moves the window into the desktop's corner, so that the mouse reaches all of a larger one.</summary>
    public static void Resize(int width, int height)
    {
        Raylib.SetWindowPosition(0, 0);
        Raylib.SetWindowSize(width, height);
    }

    public void Dispose()
    {
        audioOutput?.Dispose();
        app.Get<Painter>().UseDevice(new NullDevice());
        input.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Runs the first frame, too, which loads the first scene; there is nothing to see of it yet.</summary>
    private void Start(Action? start)
    {
        if (start is null) return;
        app.MakeCurrent();
        // Pictures are read in the background while the window opens.
        app.Get<AssetStore>().IsShown = true;
        start();
        app.Step(FirstFrame);
    }

    /// <summary>Throws what the start threw. Nobody would close the window of a host that was never made.</summary>
    private static void Finish(Task starting)
    {
        try
        {
            starting.GetAwaiter().GetResult();
        }
        catch
        {
            Raylib.CloseWindow();
            throw;
        }
    }

    // A window that doesn't always run makes the library wait while it is minimised, before the game is told of the pause.
    private static ConfigFlags FlagsOf(WindowOptions options) =>
        ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.AlwaysRunWindow
        | (options.IsSmooth ? ConfigFlags.Msaa4xHint : 0)
        | (options.SavesPower ? ConfigFlags.VSyncHint : 0);

    /// <summary>Leaves room above and below the window for its title bar and the task bar.</summary>
    private static void FitMonitor(float widthToHeight)
    {
        const float largestShare = 0.88f;
        var monitor = CurrentMonitor();
        var height = monitor.Size.Y * largestShare;
        if (DesktopSize.Y <= height) return;

        var size = new Vector2(height * widthToHeight, height);
        var corner = monitor.Corner + (monitor.Size - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        // A frame passes before the next one is drawn in the new size.
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }

    /// <summary>The library would keep a window that fills the screen above all others.</summary>
    private void ToggleFullScreen()
    {
        // After a long frame, the player may have gone to another program, whose window would fill the screen instead.
        if (!Raylib.IsWindowFocused()) return;
        if (OperatingSystem.IsLinux() && XWindowManager.ToggleFullScreen()) return;

        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        monitor = CurrentMonitor();
    }

    /// <summary>
    /// Looks whether the window is on another monitor now, or the monitor has changed. A window that fills the screen would keep its size.
    /// </summary>
    private void FollowMonitor()
    {
        const int lookInterval = 1000;
        if (Raylib.IsWindowMinimized() || Environment.TickCount64 < nextMonitorLook) return;

        nextMonitorLook = Environment.TickCount64 + lookInterval;
        var current = CurrentMonitor();
        // No monitor is left while the only one is switched off, and an X server ends a game that asks for an empty window.
        if (current == monitor || current.Size == Vector2.Zero) return;

        monitor = current;
        if (!Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode)) return;
        Raylib.SetWindowPosition((int)monitor.Corner.X, (int)monitor.Corner.Y);
        Raylib.SetWindowSize((int)monitor.Size.X, (int)monitor.Size.Y);
    }

    private static (Vector2 Corner, Vector2 Size, int RefreshRate) CurrentMonitor()
    {
        var number = Raylib.GetCurrentMonitor();
        var size = new Vector2(Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
        // The library crashes when it is asked for the rate of a monitor that has just been switched off, which has no size.
        var refreshRate = size == Vector2.Zero ? 0 : Raylib.GetMonitorRefreshRate(number);
        return (Raylib.GetMonitorPosition(number), size, refreshRate);
    }

    // On Windows the library finds no file whose path has letters that the system's code page lacks.
    private static Raylib_cs.Image ReadPicture(string file) => Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file));

    private static void SetIcon(string file)
    {
        var icon = ReadPicture(file);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    /// <summary>Shows a picture, as large as covers the window.</summary>
    private static void ShowSplash(string file)
    {
        var image = ReadPicture(file);
        var picture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        var (window, size) = (DesktopSize, new Vector2(picture.Width, picture.Height));
        var scale = MathF.Max(window.X / size.X, window.Y / size.Y);
        var corner = (window - size * scale) / 2;
        Raylib.SetTextureFilter(picture, TextureFilter.Bilinear);
        Raylib.BeginDrawing();
        // Removes the library's scale, which is wrong after a change of size.
        Rlgl.LoadIdentity();
        Raylib.DrawTextureEx(picture, corner, 0, scale, Raylib_cs.Color.White);
        Raylib.EndDrawing();
        Raylib.UnloadTexture(picture);
    }

    /// <summary>A pointing hand tells what can be clicked.</summary>
    private void ShowCursor()
    {
        var wanted = app.Get<PointerEvents>().IsOverControl ? MouseCursor.PointingHand : MouseCursor.Default;
        if (wanted != cursor) Raylib.SetMouseCursor(cursor = wanted);
    }

    private void ShowPicture()
    {
        Raylib.SwapScreenBuffer();
        if (hasShownPicture) return;
        hasShownPicture = true;
        app.Get<Painter>().SkipsIncompleteFrames = skipsIncompleteFrames;

        // The start leaves more garbage than data, which would take up memory until much more is needed.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>On Windows a minimised window has no size, in which nothing could be laid out.</summary>
    private void FitScreen()
    {
        if (!Raylib.IsWindowMinimized()) app.Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>The game is paused while the window is minimised.</summary>
    private void TellChanges()
    {
        FollowMonitor();
        FitScreen();
        if (hasFocus != Raylib.IsWindowFocused())
        {
            hasFocus = !hasFocus;
            app.SetFocus(hasFocus);
        }

        if (isPaused == Raylib.IsWindowMinimized()) return;
        isPaused = !isPaused;
        app.SetPaused(isPaused);
    }

    private double FrameSeconds()
    {
        var rate = Math.Max(app.Clock.TargetFrameRate, 1);
        if (!savesPower) return 1.0 / rate;
        if (!hasFocus) return 1.0 / Math.Min(rate, BackgroundFrameRate);

        // Things move evenly when every picture stays for the same number of refreshes. Some systems tell 119 for 119.9.
        var refreshes = (monitor.RefreshRate + 1) / rate;
        if (refreshes > 1) return (double)refreshes / monitor.RefreshRate;

        // Ends a little early: the display's refresh waits the rest, and a late frame would miss it.
        return 1.0 / Math.Max(rate, monitor.RefreshRate) - RefreshMargin;
    }
}
