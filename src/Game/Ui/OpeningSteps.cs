using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Opens a large panel in several frames, since making it in one would take too long.</summary>
public static class OpeningSteps
{
    /// <summary>Runs each step in a frame of its own, from the next one on. The window keeps its picture until the last one.</summary>
    public static void OpenInSteps(this Component panel, params Action[] steps)
    {
        Painter.Current.HideFrames(steps.Length);
        Wait(panel, new Queue<Action>(steps));
    }

    private static void Wait(Component panel, Queue<Action> steps)
    {
        if (steps.TryDequeue(out var step)) panel.CallLater(() => Run(panel, step, steps), 0);
    }

    private static void Run(Component panel, Action step, Queue<Action> steps)
    {
        Wait(panel, steps);
        step();
    }
}
