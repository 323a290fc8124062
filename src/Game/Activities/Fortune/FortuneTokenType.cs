namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the next ride costs.</summary>
public enum FortuneTokenType
{
    None = 0,
    FreeTicket = 1,

    /// <summary>A video, or coins in its place.</summary>
    Video = 2,

    /// <summary>Diamonds.</summary>
    Buy = 3,
    VipTicket = 4,
}
