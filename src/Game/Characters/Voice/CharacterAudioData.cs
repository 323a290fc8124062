using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A model's voice clips in one language.</summary>
[Data]
public sealed class CharacterAudioData
{
    public LanguageType LanguageType = LanguageType.English;
    public List<CharacterAudioConfigData> AudioConfigList = [];
}
