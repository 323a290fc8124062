using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Brings the answers of kits from their threads to the game's.</summary>
public sealed class PELLIXThreadDispatcher : KeptSingleton<PELLIXThreadDispatcher>
{
    private readonly Clock clock = App.Current.Clock;
    private readonly Lock gate = new();
    private readonly List<(Action Action, float Due)> actions = [];
    private readonly List<Action> due = [];

    public static void Initialize() => _ = Instance;

    /// <summary>May be called from any thread.</summary>
    /// <param name="a">Runs with the next frame, behind all that was queued earlier.</param>
    /// <param name="delayTime">Real seconds to wait at least.</param>
    public static void RunOnMainThread(Action? a, float delayTime = 0)
    {
        var app = App.Ambient;
        if (app == App.CurrentOrNone) Instance.Queue(a, delayTime);
        else app.Post(() => Instance.Queue(a, delayTime));
    }

    /// <summary>May be called from any thread.</summary>
    public void Queue(Action? action, float delayTime = 0)
    {
        if (action is null) return;
        lock (gate) actions.Add((action, clock.RealTime + Math.Max(delayTime, 0)));
    }

    protected override void OnFrame()
    {
        TakeDue();
        foreach (var action in due) Run(action);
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

    private void TakeDue()
    {
        due.Clear();
        lock (gate)
        {
            var kept = 0;
            for (var i = 0; i < actions.Count; i++)
            {
                if (actions[i].Due <= clock.RealTime) due.Add(actions[i].Action);
                else actions[kept++] = actions[i];
            }

            actions.RemoveRange(kept, actions.Count - kept);
        }
    }
}
