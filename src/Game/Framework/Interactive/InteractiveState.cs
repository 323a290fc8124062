namespace Brenvale.Game.Framework;

/// <summary>The states that every scene has; those of its objects are numbered after them.</summary>
public enum InteractiveState
{
    None = -1,
    Idle = 0,
    Count = 1,
}
