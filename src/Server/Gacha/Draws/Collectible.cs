namespace Brenvale.Server;

/// <summary>A model or the pieces of one form, and how much of it the player has.</summary>
internal sealed class Collectible(Prize prize, int owned, int total)
{
    public Prize Prize => prize;

    public int Total => total;

    public int Owned { get; private set; } = Math.Min(owned, total);

    public bool IsMissing => Owned < total;

    /// <summary>Counts one more; false when it was complete already.</summary>
    public bool Collect()
    {
        if (!IsMissing) return false;

        Owned++;
        return true;
    }
}
