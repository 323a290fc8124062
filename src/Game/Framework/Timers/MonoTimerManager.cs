/*
 * Runs one waiting routine for each started timer and keeps it in a table, through which a stop
 * finds and ends it.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Updates all running timers.</summary>
[ObjectName("TimerManager")]
public sealed class MonoTimerManager : KeptSingleton<MonoTimerManager>
{
    private readonly Dictionary<MonoTimer, Routine> running = [];

    public void StartTimer(MonoTimer timer) => running[timer] = StartRoutine(WaitFor(timer));

    public void StopTimer(MonoTimer timer)
    {
        if (running.Remove(timer, out var routine)) routine.Stop();
    }

    protected override void OnDestroyed()
    {
        // Goes over a copy of the keys, because a last tick may start or stop timers and so change
        // the table.
        foreach (var timer in running.Keys.ToArray()) timer.StopInternal();
        running.Clear();
    }

    private IEnumerator WaitFor(MonoTimer timer)
    {
        do
        {
            yield return Wait.RealSeconds(timer.Interval);
            // Kept from before the tick: a restart puts another routine under the same timer, and
            // this one must then end.
            var own = running[timer];
            timer.Tick();

            // The tick may have stopped the timer, and even started it again.
            if (running.GetValueOrDefault(timer) != own) yield break;
        }
        while (timer.Repeat);

        running.Remove(timer);
        timer.Enabled = false;
    }
}
