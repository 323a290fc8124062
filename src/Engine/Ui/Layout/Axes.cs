namespace Brenvale.Engine;

/// <summary>One direction of a rectangle, both or none.</summary>
[Flags]
public enum Axes
{
    None = 0,
    Width = 1,
    Height = 2,
    Both = Width | Height,
}
