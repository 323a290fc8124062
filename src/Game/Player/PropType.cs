namespace Brenvale.Game.Player;

/// <summary>What a prop entry stands for.</summary>
public enum PropType
{
    Diamond = 1,
    Coin = 2,
    Kit = 3,
    PlaneTicket = 4,
}
