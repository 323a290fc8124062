namespace Brenvale.Game.Player;

/// <summary>How many kits are unlocked, of how many.</summary>
public readonly record struct KitProgressData(int m_finishedCount, int m_allCount);
