namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// The light that runs around the lucky wheel: it starts slowly, makes some rounds at full speed, and comes to rest on the prize.
/// </summary>
internal static class TurnTableRoll
{
    private const int FastSteps = 48;
    private const int SlowSteps = 8;
    private const float SlowSeconds = 1;
    private const float FastStepSeconds = 0.0625f;
    private const float OnlyStepSeconds = 0.3f;

    /// <summary>How long each step waits before the next button lights up.</summary>
    /// <param name="buttons">How many can light up.</param>
    /// <param name="target">The one that stays lit.</param>
    public static IEnumerable<float> Steps(int buttons, int target)
    {
        if (buttons == 1) return [OnlyStepSeconds];

        var total = buttons * (FastSteps / buttons) + target + 1;
        return Enumerable.Range(0, total).Select(step => SecondsOf(Math.Min(step, total - 1 - step)));
    }

    /// <param name="distance">From the nearer end, in steps.</param>
    private static float SecondsOf(int distance) => distance >= SlowSteps
        ? FastStepSeconds
        : SlowSeconds * (MathF.Sqrt((distance + 1f) / SlowSteps) - MathF.Sqrt((float)distance / SlowSteps));
}
