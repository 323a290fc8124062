namespace Brenvale.Game.Pets;

/// <summary>Whether the player has a pet.</summary>
public enum PetUnlockStatus
{
    Locked = 0,
    Unlock = 1,
    CanUnlock = 2,
}
