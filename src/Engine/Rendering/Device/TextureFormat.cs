namespace Brenvale.Engine;

/// <summary>How a texture's pixels are kept on the GPU.</summary>
public enum TextureFormat
{
    Color,

    /// <summary>Four exact numbers a pixel, for values that are no colours.</summary>
    Numbers,
}
