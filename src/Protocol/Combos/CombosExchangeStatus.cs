namespace Brenvale.Protocol;

/// <summary>Whether the present model can be exchanged.</summary>
public enum CombosExchangeStatus
{
    /// <summary>Some of its runs are still to be played.</summary>
    None = -1,
    LacksItems = 0,
    LacksStars = 1,
    Ready = 2,
}
