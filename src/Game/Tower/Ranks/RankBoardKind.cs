using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>What one rank board has of its own.</summary>
/// <param name="Activity">The activity whose players it ranks.</param>
/// <param name="ActivityId">The activity's row in its table.</param>
/// <param name="KeySuffix">Ends the names of its stored keys.</param>
public sealed record RankBoardKind(
    ActivityOpenStateType Activity, int ActivityId, ActivityIdentifierType Identifier, ActRankListType LeaderType, string KeySuffix)
{
    public int BoardId => RankListIdentifierManager.GetRankListIdentifierID(Identifier, ActivityId);

    public GameState Screen { get; init; }

    public GameState Rules { get; init; }

    /// <summary>Announces the prize when the activity is opened for the first time.</summary>
    public GameState Notice { get; init; } = GameState.NONE;

    /// <summary>Offers the prize; a board without one pays none.</summary>
    public GameState Prize { get; init; } = GameState.NONE;

    /// <summary>Told to analytics when the board is opened.</summary>
    public ThinkingEventKey Report { get; init; } = ThinkingEventKey.event_tower_board;
}
