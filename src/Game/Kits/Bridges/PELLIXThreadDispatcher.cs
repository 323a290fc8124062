using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>
/// Brings the answers of kits from their threads to the game's. A kit's callback takes the dispatcher along from the game's thread,
/// where alone <see cref="RunOnMainThread"/> knows which application is meant.
/// </summary>
public sealed class PELLIXThreadDispatcher : KeptSingleton<PELLIXThreadDispatcher>
{
    private readonly Clock clock = App.Current.Clock;
    private readonly Lock gate = new();
    private readonly List<(Action Action, float Due)> actions = [];

    public static void Initialize() => _ = Instance;

    /// <param name="a">Runs with the next frame, behind all that was queued earlier.</param>
    /// <param name="delayTime">Real seconds to wait at least.</param>
    public static void RunOnMainThread(Action? a, float delayTime = 0) => Instance.Queue(a, delayTime);

    /// <summary>May be called from any thread.</summary>
    public void Queue(Action? action, float delayTime = 0)
    {
        if (action is null) return;
        lock (gate) actions.Add((action, clock.RealTime + Math.Max(delayTime, 0)));
    }

    protected override void OnFrame()
    {
        foreach (var action in TakeDue()) Run(action);
    }

    private static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            Log.Error($"A kit's answer failed: {error}");
        }
    }

    private List<Action> TakeDue()
    {
        lock (gate)
        {
            var due = actions.FindAll(IsDue).ConvertAll(waiting => waiting.Action);
            actions.RemoveAll(IsDue);
            return due;
        }
    }

    private bool IsDue((Action Action, float Due) waiting) => waiting.Due <= clock.RealTime;
}
