using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What a reward panel shows, and tells when the player has confirmed it.</summary>
/// <param name="m_goodsTeamId">The goods team of the reward; -1 for none.</param>
/// <param name="m_state">The panel that shows it.</param>
/// <param name="m_getTokenLeftCount">The battles that still pay tokens today, of <paramref name="m_getTokenMaxCount"/>.</param>
/// <param name="m_getRewardPhotoLeftCount">Those that still give photos, of <paramref name="m_getRewardPhotoMaxCount"/>.</param>
public sealed record BattleResultRewardData(
    int m_goodsTeamId, ArenaMatchResultData? data, GameState m_state,
    int m_getTokenLeftCount, int m_getTokenMaxCount, int m_getRewardPhotoLeftCount, int m_getRewardPhotoMaxCount);
