namespace Brenvale.Game.Network;

/// <summary>What the player said when the device asked for a permission.</summary>
public enum PermissionsState
{
    ForTheFirstTime = 0, // never asked yet
    HasAllowed = 1,
    RefusedTo = 2,
    PermanentRefusedTo = 3, // won't be asked again
}
