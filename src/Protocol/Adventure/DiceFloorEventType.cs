namespace Brenvale.Protocol;

/// <summary>What happens on a cell of the adventure board.</summary>
public enum DiceFloorEventType
{
    Normal = 1,
    Double = 2, // the points of all passed cells count again
    OneMore = 3, // another roll
    Back = 4, // the token moves by a drawn number
    Award = 5, // goods
    TurnTable = 6, // a spin of the turntable
    Model = 7, // a level
}
