/*
 * Holds timed calls in one list: Add appends an entry with its due time, Cancel marks entries as
 * over, and Step runs what is due, then removes the marked ones. As removal waits for the end of
 * Step, a running call can add or cancel others without shifting the loop's indexes.
 */
namespace Brenvale.Engine;

/// <summary>Calls that are due later. They come on inactive objects too, and end with their component.</summary>
internal sealed class DelayedCalls(Clock clock)
{
    private readonly List<Entry> entries = [];

    public void Add(Component target, Action method, float seconds, float every)
    {
        if (target.IsDestroyed) return;
        entries.Add(new Entry(target, method, clock.ExactGameTime + Math.Max(seconds, 0), every, clock.Frame));
    }

    public void Cancel(Component target, Action? method)
    {
        foreach (var entry in entries)
        {
            if (ReferenceEquals(entry.Target, target) && (method is null || entry.Method == method)) entry.IsOver = true;
        }
    }

    public void Step()
    {
        var count = entries.Count;
        for (var i = 0; i < count; i++)
        {
            var entry = entries[i];
            // A call added in this frame waits for a later one, even with no delay.
            if (entry.IsOver || entry.Frame == clock.Frame || entry.Due > clock.ExactGameTime + 1e-6) continue;
            // Counts from the due time, so lateness does not add up: due at 1.0 and every 0.5, a
            // run at 1.1 is followed by 1.5.
            if (entry.Every > 0) entry.Due += entry.Every;
            else entry.IsOver = true;
            entry.Run();
        }

        entries.RemoveAll(static entry => entry.IsOver);
    }

    private sealed class Entry(Component target, Action method, double due, float every, int frame)
    {
        public readonly Component Target = target;
        public readonly Action Method = method;
        public readonly float Every = every;
        public readonly int Frame = frame;
        public double Due = due;
        public bool IsOver;

        public void Run()
        {
            try
            {
                Method();
            }
            catch (Exception error) when (!App.Current.Log.ThrowsErrors)
            {
                Log.Error($"{Target.Name}.{Method.Method.Name}: {error}");
            }
        }
    }
}
