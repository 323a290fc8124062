namespace Brenvale.Game.Profile;

/// <summary>The page of the world card to open.</summary>
public enum FromOtherWorldTabType
{
    None = 0,
    Card = 1,
    FavoriteRole = 2,
    Achievement = 3,
}
