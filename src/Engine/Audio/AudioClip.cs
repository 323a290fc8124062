namespace Brenvale.Engine;

/// <summary>A piece of sound that sources can play. One made by code is silent.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>In seconds.</summary>
    public double Length => (double)Sound.Length / StoredSound.Rate;

    /// <summary>Bytes that it takes; it is unpacked only while it plays, a little at a time.</summary>
    public int MemorySize => Sound.Bytes.Length;

    internal StoredSound Sound { get; init; } = StoredSound.Silence;
}
