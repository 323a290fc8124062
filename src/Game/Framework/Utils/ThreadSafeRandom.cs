using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A thread-safe <see cref="Random"/>. Like all randomness in the game it is repeatable in a seeded run.</summary>
public static class ThreadSafeRandom
{
    private static readonly AppLocal<Random> local = new(() => new Random(App.Current.Rng.Range(0, int.MaxValue)));

    /// <summary>Belongs to the application of the calling thread.</summary>
    public static Random ThisThreadsRandom => local.Value;
}
