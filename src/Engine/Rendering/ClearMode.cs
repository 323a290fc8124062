namespace Brenvale.Engine;

/// <summary>What a camera does to the picture before it draws.</summary>
public enum ClearMode
{
    Sky,
    Color,
    DepthOnly,
    Nothing,
}
