using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>One voice clip of a model.</summary>
[Data]
public sealed class CharactorAudioConfigData
{
    public int id;
    public AudioClip? audioClip;

    /// <summary>How far the clip's loudness opens the mouth.</summary>
    public float power = 30;
}
