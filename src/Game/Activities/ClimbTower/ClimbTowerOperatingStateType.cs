namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the last stair of the fragment climb tower was cleared.</summary>
public enum ClimbTowerOperatingStateType
{
    NONE = 0,
    ClickImmediateFlopState = 1, // at once, with a ticket
}
