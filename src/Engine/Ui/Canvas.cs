namespace Brenvale.Engine;

/// <summary>Draws the rectangles below it; a nested one can lift its part of the screen above others.</summary>
public sealed class Canvas : Component
{
    public int Order;
}
