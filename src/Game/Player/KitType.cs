namespace Brenvale.Game.Player;

/// <summary>How the levels of a kit are obtained.</summary>
public enum KitType
{
    Coin = 1,
    Diamond = 2,
    Activity = 3,
}
