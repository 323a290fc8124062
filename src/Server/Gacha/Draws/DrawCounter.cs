namespace Brenvale.Server;

/// <summary>A player's progress towards the guaranteed prize of one gacha; it outlasts the rounds.</summary>
internal sealed class DrawCounter
{
    public int Draws { get; set; }

    /// <summary>The kind that the next guaranteed draw tries first.</summary>
    public PrizeKind Turn { get; set; }
}
