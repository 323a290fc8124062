using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>One voice clip of a model.</summary>
[Data]
public sealed class CharacterAudioConfigData
{
    public int Id;
    public AudioClip? AudioClip;

    /// <summary>How far the clip's loudness opens the mouth.</summary>
    public float Power = 30;
}
