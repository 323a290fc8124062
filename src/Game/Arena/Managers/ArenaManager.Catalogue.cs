/*
 * Answers the kit catalogue's questions about the arena's kits from the season's state. RunOf
 * tells whether a kit is running, StateOf describes its card, and RankBoardOf its rank list. All
 * compare the asked kit with the current season's kit or with the season's list of kits.
 */
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class ArenaManager : IKitCard, IKitOwner, IRankedKit
{
    public int KitPlace => 120;

    public KitRun? RunOf(Kit kit)
    {
        // The current season is checked first, so a kit that also comes next season is reported as
        // the current one.
        if (GetLevelKitId() == (int)kit) return new(IsOpen() == ArenaOpenState.OPEN, IsLastSeasonKit(kit));
        return GetNextSeasonLevelKitId() == (int)kit ? new(IsNextSeasonKitOpen(), false) : null;
    }

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => GetLevelKitId() == (int)kit;

    /// <summary>To a player who has not unlocked the arena yet, its season is not over.</summary>
    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode)
    {
        // Null leaves the other play modes unanswered.
        if (mode != PlayMode.PlayMode_Arena) return null;
        var state = IsOpen();
        var isOver = state != ArenaOpenState.NOT_UNLOCKCITY && !IsLastSeasonKit(kit);
        return ActivityKitStates.Finish(state == ArenaOpenState.OPEN, isOver, false, LeftTime()) with
        {
            BadgeText = TextId.KitArena,
            Icon = 110,
        };
    }

    KitRankBoard? IRankedKit.RankBoardOf(Kit kit)
    {
        if (!IsContainsKitId(kit)) return null;
        // A kit of the arena that is not the current one can still get a board, but without a
        // leader and not live.
        var isCurrent = GetLevelKitId() == (int)kit;
        var isOffered = IsShowRankList(kit) && !IsRemoteNotOpen() && !IsLastSeasonKit(kit);
        return new(isOffered, GetArenaState() == ArenaStatus.SETTLE_ACCOUNTS, ShowRankList)
        {
            IsLive = isCurrent && GetArenaState() != ArenaStatus.NOT_OPEN,
            Leader = isCurrent ? KitRankBoard.LeaderOf(ActRankListType.Arena, ServerArenaId) : null,
        };
    }
}
