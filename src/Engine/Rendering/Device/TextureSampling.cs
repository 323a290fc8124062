namespace Brenvale.Engine;

/// <summary>How a texture is read between its pixels and beyond its edges.</summary>
[Flags]
public enum TextureSampling
{
    None = 0,

    /// <summary>Starts over at its edges.</summary>
    Repeats = 1,

    /// <summary>Shows single pixels when enlarged.</summary>
    Sharp = 2,

    /// <summary>Keeps smaller copies of itself, so that it does not flicker when it is far away.</summary>
    Mipmaps = 4,
}
