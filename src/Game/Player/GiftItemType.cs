namespace Brenvale.Game.Player;

/// <summary>How the value of a gift entry is read.</summary>
public enum GiftItemType
{
    TypeOfBool = 1,
    TypeOfNum = 2,
    TypeOfDynamic = 3,
}
