namespace Brenvale.Protocol;

/// <summary>How far a task or a box of the first days is.</summary>
public enum SevenSignStatus
{
    UnReceive = 0,

    /// <summary>Its reward waits.</summary>
    CanReceive = 1,
    Received = 2,
}
