namespace Brenvale.Protocol;

/// <summary>How far the player is with a reward of the pass.</summary>
public enum PetHomeBattleRewardStatus
{
    None = -1,

    /// <summary>The hearts do not reach it.</summary>
    UnReceive = 0,
    CanReceive = 1,
    Received = 2,

    /// <summary>Reached, but the paid row is not open.</summary>
    CanReceiveButLocked = 3,
}
