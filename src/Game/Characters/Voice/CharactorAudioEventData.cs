namespace Brenvale.Game.Characters;

/// <summary>Which voice clip to play, and after how many seconds.</summary>
public sealed record CharactorAudioEventData(int audioId, float delayTime);
