namespace Brenvale.Engine;

/// <summary>The game's one source of random numbers.</summary>
public sealed class Rng(int? seed)
{
    private readonly Random random = seed is null ? new Random() : new Random(seed.Value);

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="max"/>.</summary>
    public int Range(int min, int max) => max <= min ? min : random.Next(min, max);

    /// <summary>A number between the two, both ends included.</summary>
    public float Range(float min, float max) => min + (max - min) * (float)(random.NextInt64(1L << 24 | 1) / (double)(1L << 24));
}
