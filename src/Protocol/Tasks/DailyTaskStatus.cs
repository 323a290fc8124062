namespace Brenvale.Protocol;

/// <summary>How far a task or a gift box is.</summary>
public enum DailyTaskStatus
{
    UnReceive = 0,
    CanReceive = 1,
    Received = 2,
}
