using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>The chance of a buff to help a placement. A level in which it never did gets one sure hit near its end.</summary>
/// <param name="lastPercent">The share of the pieces that are left when the hit becomes sure.</param>
internal sealed class BuffChance(int lastPercent)
{
    private const int Parts = 10_000;

    private bool hasHit;

    /// <summary>In percent. It stays until the next start of an activity's level sets it.</summary>
    public int Rate { get; set; }

    public void Reset() => hasHit = false;

    public bool Hits(int piecesLeft, int pieces)
    {
        var isSure = !hasHit && piecesLeft <= Math.Ceiling(pieces * lastPercent / 100f);
        var hits = isSure || App.Current.Rng.Range(1, Parts) <= Rate * Parts / 100;
        hasHit |= hits;
        return hits;
    }
}
