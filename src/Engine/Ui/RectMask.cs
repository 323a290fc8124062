namespace Brenvale.Engine;

/// <summary>Shows what is below its object only inside the object's rectangle; what is cut away takes no touches.</summary>
public sealed class RectMask : Component
{
    internal override bool NeedsRect => true;
}
