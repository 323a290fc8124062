namespace Brenvale.Game.Arena;

/// <summary>What an exchange sells.</summary>
public enum ArenaBuyType
{
    None = 0,
    KitLevel = 1,
    Charactor = 2,
}
