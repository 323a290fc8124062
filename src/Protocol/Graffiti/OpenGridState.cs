namespace Brenvale.Protocol;

/// <summary>Whether a cell of the graffiti room is uncovered.</summary>
public enum OpenGridState
{
    None = -1,
    NotOpen = 1,
    HaveReceive = 2, // by an earlier draw
    CanReceive = 3, // by the latest one
}
