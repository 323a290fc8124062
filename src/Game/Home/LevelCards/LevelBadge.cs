namespace Brenvale.Game.Home;

/// <summary>What a level card says about the way to a level.</summary>
public enum LevelBadge
{
    None,
    ComingSoon,
    Video,
    MonthCard,
    Coins,
    Diamonds,
    LimitedSale,
    Activity,
    Pieces,
    Mileage,
    ArenaTokens,
    MysteryTokens,
}
