namespace Brenvale.Game.Player;

/// <summary>The categories of the kit catalogue.</summary>
public enum KitClassification
{
    NONE = 0,
    World_Interest = 1,
    Modern_City = 2,
    Culture_Light = 3,
    Distance_Time = 4,
    Dream_Fairy = 5,
    Science_Fiction = 6,
}
