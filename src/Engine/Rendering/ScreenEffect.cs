namespace Brenvale.Engine;

/// <summary>A post-processing effect on the output of the camera on its object.</summary>
public abstract class ScreenEffect : Component
{
    /// <summary>Draws <paramref name="source"/>, changed, into <paramref name="destination"/>; null is the camera's own target.</summary>
    public abstract void Draw(RenderTexture source, RenderTexture? destination);
}
