namespace Brenvale.Game.Player;

/// <summary>What a level belongs to.</summary>
public enum LevelType
{
    None = 0,
    Default = 1, // a city
    SmallKit = 2,
    BigKit = 3,
    ThemeSmall = 4,
    WishTree = 5,
}
