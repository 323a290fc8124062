namespace Brenvale.Engine;

/// <summary>Changes the whole picture of the camera on its object, after that camera has drawn and before anybody sees it.</summary>
public abstract class ScreenEffect : Component
{
    /// <summary>Draws <paramref name="source"/>, changed, into <paramref name="destination"/>; null is the camera's own target.</summary>
    public abstract void Draw(RenderTexture source, RenderTexture? destination);
}
