using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A model's voice clips in one language.</summary>
[Data]
public sealed class CharactorAudioData
{
    public LanguageType languageType = LanguageType.English;
    public List<CharactorAudioConfigData> audioConfigList = [];
}
