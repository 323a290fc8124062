namespace Brenvale.Engine;

/// <summary>How a texture is read between its pixels and beyond its edges.</summary>
[Flags]
public enum TextureSampling
{
    None = 0,

    /// <summary>Wraps at its edges.</summary>
    Repeats = 1,

    /// <summary>Uses point filtering.</summary>
    Sharp = 2,

    /// <summary>Uses mipmaps where it is drawn at less than half its size.</summary>
    Mipmaps = 4,
}
