namespace Brenvale.Game.Arena;

/// <summary>The kinds of progress that help in the arena.</summary>
public enum SuccessTip
{
    None = -1,
    City = 0,
    Kit = 1,
    Garden = 2,
    Charactor = 3,
    CollectBuff = 4,
    PetHome = 5,
    Common = 6,
}
