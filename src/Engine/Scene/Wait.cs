namespace Brenvale.Engine;

/// <summary>
/// What routines yield: null for the next frame, one of these, another routine, a task, or anything that is
/// <see cref="IWaitable"/>.
/// </summary>
public static class Wait
{
    public static readonly object EndOfFrame = new();

    /// <summary>Scaled seconds.</summary>
    public static IWaitable Seconds(float seconds) => new SecondsWait(seconds, false);

    /// <summary>Real seconds, whatever the time scale.</summary>
    public static IWaitable RealSeconds(float seconds) => new SecondsWait(seconds, true);

    public static IWaitable Until(Func<bool> condition) => new ConditionWait(condition);

    private sealed class SecondsWait(float seconds, bool isReal) : IWaitable
    {
        private readonly double end = Now(isReal) + seconds;

        public bool IsDone => Now(isReal) >= end - 1e-6;

        private static double Now(bool isReal) => isReal ? App.Current.Clock.ExactRealTime : App.Current.Clock.ExactGameTime;
    }

    private sealed class ConditionWait(Func<bool> condition) : IWaitable
    {
        public bool IsDone => condition();
    }
}
