namespace Brenvale.Game.Home;

/// <summary>The kinds of level search: by text, or the unfinished levels of a price class.</summary>
public enum SearchLevelType
{
    None = -1,
    Content = 0,
    Free = 1,
    Coin = 2,
    Diamond = 3,
}
