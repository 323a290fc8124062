namespace Brenvale.Game.Characters;

/// <summary>The input of the unlock pop-up.</summary>
public sealed record AchievementCharactorData(int m_charactorId, bool m_isShowGuide);
