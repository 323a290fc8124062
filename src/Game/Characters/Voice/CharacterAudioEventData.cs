namespace Brenvale.Game.Characters;

/// <summary>Which voice clip to play, and after how many seconds.</summary>
public sealed record CharacterAudioEventData(int AudioId, float DelayTime);
