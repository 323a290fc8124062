using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Store;

/// <summary>A level or player card that an activity gave.</summary>
/// <param name="RewardId">A level, or the goods of a card.</param>
/// <param name="CurGameState">The screen to return to after playing the level.</param>
public sealed record CommonLevelRewardData(
    int RewardId, GameState CurGameState, CommonLevelRewardType RewardType, OverallActivityType ActivityType = OverallActivityType.None);
