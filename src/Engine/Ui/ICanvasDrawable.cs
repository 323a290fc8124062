namespace Brenvale.Engine;

/// <summary>
/// A component other than a graphic that is drawn at its place among the graphics when it stands in a canvas: a model, a
/// particle effect. Scene cameras leave it out there.
/// </summary>
public interface ICanvasDrawable
{
    /// <summary>Its own order among all canvases; null for that of the canvas around it.</summary>
    int? CanvasOrder => null;
}
