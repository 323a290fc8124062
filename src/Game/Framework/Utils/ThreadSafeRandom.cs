using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A random generator for each thread, where the standard library's own kind is needed.</summary>
public static class ThreadSafeRandom
{
    // A run that is to repeat itself must not depend on the time of day.
    private static readonly AppLocal<Random> ofGame = new(() => new Random(App.Current.Rng.Range(0, int.MaxValue)));
    private static readonly ThreadLocal<Random> ofThread = new(() => new Random(unchecked(Environment.TickCount * 31 + Environment.CurrentManagedThreadId)));

    public static Random ThisThreadsRandom => App.CurrentOrNone is null ? ofThread.Value! : ofGame.Value;
}
