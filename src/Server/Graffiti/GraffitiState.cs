namespace Brenvale.Server;

/// <summary>What is stored of a player's graffiti room. It outlasts the rounds.</summary>
internal sealed class GraffitiState
{
    /// <summary>The row of the tables that describes the room; another one starts it afresh.</summary>
    public int Edition { get; set; }

    /// <summary>From 1.</summary>
    public int Floor { get; set; } = 1;

    /// <summary>The uncovered cells of this floor, the latest ones last.</summary>
    public List<int> Open { get; set; } = [];

    /// <summary>The cells that were uncovered on all floors.</summary>
    public int Cells { get; set; }

    public int BrushesBought { get; set; }

    /// <summary>The last floor's model is won.</summary>
    public bool IsFinished { get; set; }
}
