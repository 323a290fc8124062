namespace Brenvale.Engine;

/// <summary>How a texture's pixels are kept on the card.</summary>
public enum TextureFormat
{
    Color,

    /// <summary>Four 32-bit numbers a pixel, for values that are no colours.</summary>
    Numbers,
}
