using System.Collections;

namespace Brenvale.Engine;

/// <summary>Runs the routines of all components.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> running = [];

    /// <summary>True while an object is suspended: its routines wait, instead of ending.</summary>
    public bool IsPausing { get; set; }

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Owner.IsActive)
        {
            Log.Warning($"{owner.Name} is inactive and starts no routine.");
            routine.Stop();
            return routine;
        }

        running.Add(routine);
        routine.Begin();
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (ReferenceEquals(running[i].Owner, owner)) running[i].Stop();
        }
    }

    /// <summary>Ends the routines of an object and all below it.</summary>
    public void StopBelow(SceneObject item)
    {
        foreach (var routine in running)
        {
            if (routine.Owner.Owner == item || routine.Owner.Owner.IsBelow(item)) routine.Stop();
        }
    }

    public void Step(bool isEndOfFrame)
    {
        // Routines that start while these run have already run their first part.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].Owner.Owner.IsActive) running[i].Advance(isEndOfFrame);
        }

        running.RemoveAll(static routine => routine.IsDone);
    }
}
