namespace Brenvale.Engine;

/// <summary>Lets time pass in an application without a window.</summary>
public static class AppSteps
{
    public const float Frame = 1f / 60;

    public static void Frames(this App app, int count = 1)
    {
        for (var i = 0; i < count; i++) app.Step(Frame);
    }

    /// <summary>Runs as many frames as fit into this time, at least one.</summary>
    public static void Run(this App app, float seconds) => app.Frames(Math.Max(1, (int)MathF.Round(seconds / Frame)));
}
