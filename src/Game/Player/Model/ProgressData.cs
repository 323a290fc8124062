namespace Brenvale.Game.Player;

/// <summary>How many levels are finished, of how many.</summary>
public readonly record struct ProgressData(int m_finishedCount, int m_allCount);
