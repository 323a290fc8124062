using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What a reward panel shows, and tells when the player has confirmed it.</summary>
/// <param name="GoodsTeamId">The goods team of the reward; -1 for none.</param>
/// <param name="State">The panel that shows it.</param>
/// <param name="GetTokenLeftCount">The battles that still pay tokens today, of <paramref name="GetTokenMaxCount"/>.</param>
/// <param name="GetRewardPhotoLeftCount">Those that still give photos, of <paramref name="GetRewardPhotoMaxCount"/>.</param>
public sealed record BattleResultRewardData(
    int GoodsTeamId, ArenaMatchResultData? Data, GameState State,
    int GetTokenLeftCount, int GetTokenMaxCount, int GetRewardPhotoLeftCount, int GetRewardPhotoMaxCount);
