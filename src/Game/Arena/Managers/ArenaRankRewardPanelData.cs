using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The prize for a place last week.</summary>
/// <param name="StepId">The week of the season, from 1.</param>
/// <param name="IsFirstRank">The player has won the week.</param>
/// <param name="CharacterId">The character that stands for the winner.</param>
/// <param name="CharacterLevel">Its form.</param>
public sealed record ArenaRankRewardPanelData(
    int SeasonId, int StepId, List<CBagItem> GoodsItems, bool IsFirstRank, string FirstRankName, int CharacterId, int CharacterLevel);
