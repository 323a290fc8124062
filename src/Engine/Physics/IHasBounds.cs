namespace Brenvale.Engine;

/// <summary>A component whose shape has a box around it, in the space of its object.</summary>
public interface IHasBounds
{
    Box3 LocalBounds { get; }
}
