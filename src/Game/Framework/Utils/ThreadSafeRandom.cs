using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A generator of the standard library's kind. Like all chance in the game it repeats itself in a run that has a seed.</summary>
public static class ThreadSafeRandom
{
    private static readonly AppLocal<Random> local = new(() => new Random(App.Current.Rng.Range(0, int.MaxValue)));

    /// <summary>Belongs to the application of the calling thread.</summary>
    public static Random ThisThreadsRandom => local.Value;
}
