using System.Runtime.ExceptionServices;

namespace Brenvale.Engine;

/// <summary>
/// One running application. It owns everything that lives as long as the game runs: clock, scenes, input, files, and all
/// that game code keeps in <see cref="AppLocal{T}"/>. A host makes one and calls <see cref="Step"/> for every frame.
/// </summary>
public sealed class App : IDisposable
{
    [ThreadStatic]
    private static App? current;

    // Weak, since a library's timer may keep the values of the task that started it for as long as the process runs.
    private static readonly AsyncLocal<WeakReference<App>?> inherited = new();
    private static App? latest;

    private readonly WeakReference<App> self;
    private readonly MainThread mainThread;
    private readonly Dictionary<Type, AppPart> parts = [];
    private readonly List<AppPart> startOrder = [];
    private readonly List<Action>[] phases = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private int lastId;

    public App(AppOptions? options = null)
    {
        Options = options ?? new AppOptions();
        self = new WeakReference<App>(this);
        latest = this;
        MakeCurrent();
        Clock = new Clock(Options);
        Rng = new Rng(Options.Seed);
        Log = new LogBuffer(Clock);
        Files = new AppFiles(Options);
        Screen = new Screen(Options.Width, Options.Height) { NotchHeight = Options.NotchHeight };
        World = Get<World>();
        mainThread = Get<MainThread>();
    }

    /// <summary>The application that runs on this thread.</summary>
    public static App Current => current ?? throw new InvalidOperationException("No application runs on this thread.");

    /// <summary>The application that runs on this thread, if any.</summary>
    public static App? CurrentOrNone => current;

    /// <summary>
    /// For code that may run on any thread: the application from which the thread or task was started, else the latest one.
    /// Off its own thread, only <see cref="Post"/>, <see cref="Clock"/> and <see cref="Log"/> may be used.
    /// </summary>
    public static App Ambient => (inherited.Value?.TryGetTarget(out var app) == true ? app : null) ?? current ?? latest ?? Current;

    public AppOptions Options { get; }

    public Clock Clock { get; }

    public Rng Rng { get; }

    public LogBuffer Log { get; }

    public AppFiles Files { get; }

    public Screen Screen { get; }

    public World World { get; }

    /// <summary>True from the moment at which the game asked to end, or the player closed the window.</summary>
    public bool IsQuitting { get; private set; }

    internal AppSlots Slots { get; } = new();

    /// <summary>Set while frames are measured.</summary>
    public IFrameObserver? FrameObserver { get; set; }

    /// <summary>The one service of type <typeparamref name="T"/>, started on first use.</summary>
    public T Get<T>() where T : AppPart, new()
    {
        if (parts.TryGetValue(typeof(T), out var found)) return (T)found;

        var part = new T();
        parts[typeof(T)] = part;
        part.Start(this);

        // Listed after its dependencies, so that it can still use them when it stops.
        startOrder.Add(part);
        return part;
    }

    /// <summary>Runs <paramref name="action"/> in every frame's <paramref name="phase"/>, after those that joined it earlier.</summary>
    public void Each(FramePhase phase, Action action) => phases[(int)phase].Add(action);

    /// <summary>Runs one frame of <paramref name="seconds"/>.</summary>
    public void Step(float seconds)
    {
        MakeCurrent();
        Clock.Advance(seconds);
        // One that is set during a frame starts with the next one.
        var observer = FrameObserver;
        observer?.BeginFrame();
        foreach (var phase in phases)
        {
            for (var i = 0; i < phase.Count; i++) Guard(phase[i]);
            observer?.EndPhase();
        }

        observer?.EndFrame();
    }

    /// <summary>Makes this the application of the calling thread: for hosts and tests that hold several.</summary>
    public void MakeCurrent() => (current, inherited.Value) = (this, self);

    /// <inheritdoc cref="MainThread.Post"/>
    public void Post(Action action) => mainThread.Post(action);

    /// <summary>Tells the game to end; the host leaves its loop after this frame.</summary>
    public void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        World.Broadcast(static component => component.OnQuit(), ComponentTraits.Quit);
    }

    public void Dispose()
    {
        var other = current == this ? null : current;
        MakeCurrent();
        Quit();
        for (var i = startOrder.Count - 1; i >= 0; i--) startOrder[i].Dispose();
        startOrder.Clear();
        Files.Dispose();
        (current, inherited.Value) = (other, other?.self);
        Interlocked.CompareExchange(ref latest, other, this);
    }

    /// <summary>Runs game code; what it throws is logged, and the frame goes on.</summary>
    internal void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            if (Options.Debug && Log.ThrowsErrors) ExceptionDispatchInfo.Throw(error);
            Log.Error(error.ToString());
        }
    }

    internal int NextId() => ++lastId;
}
