namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the last stair of the tower around the world was cleared.</summary>
public enum OperatingStateType
{
    NONE = 0,
    ClickImmediateFlopState = 1, // at once, with a ticket
}
