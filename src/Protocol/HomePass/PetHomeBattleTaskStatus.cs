namespace Brenvale.Protocol;

/// <summary>How far a task of the pass is.</summary>
public enum PetHomeBattleTaskStatus
{
    UnReceive = 0,
    CanReceive = 1,
    Received = 2,
}
