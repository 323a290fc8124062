namespace Brenvale.Game.Player;

/// <summary>What a theme of the catalogue lists.</summary>
public enum ThemeType
{
    None = 0,
    Kit = 1,
    Level = 2,
}
