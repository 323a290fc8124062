namespace Brenvale.Server;

/// <summary>A wheel that a player has won and not finished.</summary>
internal sealed class WheelState
{
    /// <summary>The won slots, in their order.</summary>
    public List<WonSlot> Won { get; set; } = [];

    /// <summary>Spins that another wheel has brought.</summary>
    public int FreeSpins { get; set; }

    /// <summary>Spins that had a row in the price list.</summary>
    public int Priced { get; set; }

    /// <param name="Replacement">The goods that the player got instead; 0 when the reward stayed as it is.</param>
    public sealed record WonSlot(int Slot, int Replacement, int Count);
}
