namespace Brenvale.Game.Pets;

/// <summary>What a new level of the pet island brings.</summary>
public enum PetHomeLevelRewardType
{
    None = 0,
    AreaPoint = 1, // an area
    DrawingPape = 2, // the drawing of a piece of furniture
    HomeSky = 3,
    Decorate = 4,
    HousePape = 5, // a drawing for the small house
}
