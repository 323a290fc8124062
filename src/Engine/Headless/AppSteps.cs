using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Brenvale.Engine;

/// <summary>Lets a host advance an application and report window events to it.</summary>
public static class AppSteps
{
    public const float Frame = 1f / 60;

    public static void Frames(this App app, int count = 1)
    {
        for (var i = 0; i < count; i++) app.Step(Frame);
    }

    /// <summary>Runs as many frames as fit into this time, at least one.</summary>
    public static void Run(this App app, float seconds) => app.Frames(Math.Max(1, (int)MathF.Round(seconds / Frame)));

    /// <summary>
    /// Runs frames until something is so. A frame comes with the next answer of a server or a load, and without one no earlier
    /// than in a window: what takes real time gets it, and nothing waits longer than it must. It gives up when the seconds have
    /// passed both in the game and in real time, so a busy machine never shortens the wait.
    /// </summary>
    public static void RunUntil(
        this App app, Func<bool> condition, float seconds = 20, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        var (start, startInGame) = (Stopwatch.GetTimestamp(), app.Clock.RealTime);
        while (!condition())
        {
            var waited = Math.Min(Stopwatch.GetElapsedTime(start).TotalSeconds, app.Clock.RealTime - startInGame);
            if (waited > seconds) throw new TimeoutException($"{wanted} is not so after {seconds} seconds.");
            if (!app.Get<Lockstep>().IsOn) app.Get<MainThread>().WaitForPost(TimeSpan.FromSeconds(Frame));
            app.Step(Frame);
        }
    }

    /// <summary>Runs frames until all web requests are answered, those that the answers cause included.</summary>
    public static void RunUntilIdle(this App app, float seconds = 20)
    {
        var (web, background) = (app.Get<Web>(), app.Get<BackgroundWork>());
        do
        {
            app.RunUntil(() => !web.IsBusy && !background.IsBusy, seconds);
            app.Frames(2);
        }
        while (web.IsBusy || background.IsBusy);
    }

    /// <summary>The window lost or regained the focus.</summary>
    public static void SetFocus(this App app, bool hasFocus) =>
        app.World.Broadcast(component => component.OnFocus(hasFocus), ComponentTraits.Focus);

    /// <summary>The window was minimised or restored; no frames run in between.</summary>
    public static void SetPaused(this App app, bool isPaused)
    {
        app.Get<AudioMixer>().IsHeld = isPaused;
        app.World.Broadcast(component => component.OnPause(isPaused), ComponentTraits.Pause);

        // A minimised game may be killed without being restored.
        if (isPaused) app.Get<Settings>().Save();
    }
}
