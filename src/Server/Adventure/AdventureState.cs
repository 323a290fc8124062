using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's adventure board. It outlasts the rounds.</summary>
internal sealed class AdventureState
{
    /// <summary>The board that the player is on; another one starts at its first cell.</summary>
    public int Board { get; set; }

    /// <summary>From 1.</summary>
    public int Floor { get; set; } = 1;

    /// <summary>The cell where the player stands, counted from 0.</summary>
    public int Position { get; set; }

    /// <summary>The cells of this floor whose events are used up.</summary>
    public List<int> Spent { get; set; } = [];

    /// <summary>The event whose move the next roll makes; the default for none.</summary>
    public DiceFloorEventType Waiting { get; set; }

    /// <summary>The drawn move of a waiting event.</summary>
    public int Move { get; set; }

    public WheelState? Wheel { get; set; }

    public int DiceBought { get; set; }

    /// <summary>The last floor's model is won.</summary>
    public bool IsFinished { get; set; }
}
