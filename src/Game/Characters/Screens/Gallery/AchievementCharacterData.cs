namespace Brenvale.Game.Characters;

/// <summary>The input of the unlock pop-up.</summary>
public sealed record AchievementCharacterData(int CharacterId, bool IsShowGuide);
