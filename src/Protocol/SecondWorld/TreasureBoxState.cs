namespace Brenvale.Protocol;

/// <summary>Whether a result's treasure box is earned, and taken.</summary>
public enum TreasureBoxState
{
    None = 0,
    Unearned = 1,
    Ready = 2,
    Taken = 3,
}
