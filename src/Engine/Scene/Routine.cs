/*
 * Runs an iterator and the iterators it yields, kept on a stack with the innermost on top. Begin
 * runs the first part at once; later, Advance asks IsReady about the last yielded value and lets
 * Run continue to the next wait. An empty stack, Stop or a caught exception ends the routine.
 */
using System.Collections;

namespace Brenvale.Engine;

/// <summary>A running coroutine. Another routine may wait for it.</summary>
public sealed class Routine : IWaitable
{
    private readonly Stack<IEnumerator> steps = new();
    private object? waitingFor;
    private int waitingSince;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    public void Stop() => IsDone = true;

    /// <summary>Resumes the routine if its wait is over.</summary>
    internal void Advance(bool isEndOfFrame)
    {
        if (IsDone || !IsReady(isEndOfFrame)) return;
        try
        {
            Run();
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            IsDone = true;
            Log.Error($"{Owner.Name}: {error}");
        }
    }

    private bool IsReady(bool isEndOfFrame)
    {
        if (ReferenceEquals(waitingFor, Wait.EndOfFrame)) return isEndOfFrame;
        if (isEndOfFrame) return false;
        // A failed or cancelled task counts as completed too. Other values, null included, wait
        // for a later frame: yielded in frame 7, ready in 8.
        return waitingFor switch
        {
            IWaitable waitable => waitable.IsDone,
            Task task => task.IsCompleted,
            _ => App.Current.Clock.Frame > waitingSince,
        };
    }

    private void Run()
    {
        // IsDone is checked at each turn because a step may stop its own routine.
        while (!IsDone && steps.TryPeek(out var current))
        {
            if (!current.MoveNext())
            {
                steps.Pop();
                continue;
            }

            if (current.Current is IEnumerator inner)
            {
                // The inner iterator starts in this same pass, without waiting a frame.
                steps.Push(inner);
                continue;
            }

            waitingFor = current.Current;
            waitingSince = App.Current.Clock.Frame;
            return;
        }

        IsDone = true;
    }

    internal void Begin()
    {
        // Lets the frame test pass at once, even in frame 0.
        waitingSince = -1;
        Advance(false);
    }
}
