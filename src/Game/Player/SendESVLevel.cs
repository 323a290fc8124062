namespace Brenvale.Game.Player;

/// <summary>The levels of the European street that full access unlocks, by their level numbers.</summary>
public enum SendESVLevel
{
    ESVCheeseStore = 153,
    ESVDressShop = 154,
    ESVToystore = 155,
    ESVflowersShop = 156,
}
