using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>A film: an animated picture, and the sound that belongs to it if there is one.</summary>
public sealed class Film(byte[] picture) : EngineObject
{
    public AudioClip? Sound { get; init; }

    /// <summary>Null when the file is damaged.</summary>
    internal SKCodec? Open() => SKCodec.Create(new MemoryStream(picture));
}
