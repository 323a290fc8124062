namespace Brenvale.Engine;

/// <summary>How a picture fills a rectangle that has another size.</summary>
public enum ImageKind
{
    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>Stretched in the middle; the sprite's borders keep their width.</summary>
    Sliced,

    /// <summary>Repeated at its own size.</summary>
    Tiled,
}
