namespace Brenvale.Protocol;

/// <summary>The state of a gift of the graffiti room.</summary>
public enum OpenGiftState
{
    None = -1,
    NotOpen = 1,
    CanReceive = 2,
    HaveReceive = 3, // taken
}
