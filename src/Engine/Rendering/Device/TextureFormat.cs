namespace Brenvale.Engine;

/// <summary>How a texture's pixels are kept on the GPU.</summary>
public enum TextureFormat
{
    Color,

    /// <summary>Four floats per pixel, for data other than colours.</summary>
    Numbers,
}
