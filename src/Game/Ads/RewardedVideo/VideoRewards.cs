/*
 * Sorts the video kinds by offer, ticket and daily task, and carries out the effect of a paid
 * video. Grant either unlocks and starts a level, adds a tip or revives a timed activity, and then
 * raises VideoRewarded for the listeners. For a revival, the kind is first mapped to an activity
 * route, which then supplies the extra time.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Ads.WatchVideoRewardType;

namespace Brenvale.Game.Ads;

/// <summary>What each kind of rewarded video offers and grants.</summary>
internal static class VideoRewards
{
    /// <summary>
    /// These two numbers tell AddTime where the time came from; they are not amounts of time.
    /// </summary>
    private const int TimeFromVideo = 1;
    private const int TimeFromTicket = 3;

    public static bool SkipsOffer(WatchVideoRewardType kind) => kind is StoreAd_GetBag or StoreAd_GetBook or Ad_RewardCoin or Ad_PetHomeBox;

    /// <summary>False for the kinds whose own reward request can charge the ticket.</summary>
    public static bool IsTicketKind(WatchVideoRewardType kind) => kind is not (
        COIN_PUZZLE or COIN_LOTTERY or GachaOne or Combos_GetStar or Garden_GetFlowers or DailyGachaOne or SecondWorldTurnTable
        or CharacterLottery or Ad_TowerToken or Ad_LostTowerToken or >= Ad_AttriTowerResult);

    public static bool CountsForDailyTask(WatchVideoRewardType kind) =>
        kind is not (NONE or GachaOne or DailyGachaOne or Ad_ChallengeStar_Enter or Ad_ChallengeStar_Relive);

    /// <summary>Kinds without an effect of their own are granted by the screen's callback.</summary>
    public static void Grant(WatchVideoRewardType kind, bool isTicketSpent)
    {
        if (kind == PUZZLE_ENTER) UnlockAndStartLevel();
        else if (kind == TIPS) StairPlay.Current?.Activity.AddWatchVideoTipsCount(1);
        else Revive(RevivedActivity(kind), isTicketSpent ? TimeFromTicket : TimeFromVideo);

        // Raised after the effect, so that listeners find the level, tip or time already changed.
        AdsMgr.Instance.VideoRewarded.Raise(kind);
    }

    private static PuzzleLevelEnterType RevivedActivity(WatchVideoRewardType kind) => kind switch
    {
        CHRISTMAS_ADDTIME => PuzzleLevelEnterType.UPSTAIR,
        FLOURISHCHANGAN_ADDTIME => PuzzleLevelEnterType.FLOURISHCHANGAN,
        TROY_ADDTIME => PuzzleLevelEnterType.TROY,
        FastFurious_ADDTIME => PuzzleLevelEnterType.FASTFURIOUS,
        AroundWorld_ClimbTower => PuzzleLevelEnterType.ClimbTowerAroundWorld,
        LasVegas_ClimbTowerFragment or F1_ClimbTowerFragment or MiniatureParkIndonesia_EnterLevel or ClimbTower_WatchVideoRewardType =>
            ReleasedTower(),
        _ => PuzzleLevelEnterType.NONE,
    };

    private static PuzzleLevelEnterType ReleasedTower()
    {
        // The fragment tower is asked first and wins if both towers have a climber to release; if
        // neither has one, the route is NONE.
        if (ClimbTowerFragmentActivityManager.Instance.IsMustReleaseClimber()) return PuzzleLevelEnterType.ClimbTowerFragment;
        var isDiversified = ClimbTowerDiversifiedActivityManager.Instance.IsMustReleaseClimber();
        return isDiversified ? PuzzleLevelEnterType.ClimbTowerDiversified : PuzzleLevelEnterType.NONE;
    }

    private static void Revive(PuzzleLevelEnterType route, int timeSource)
    {
        if (TimedActivities.Of(route) is not { } activity) return;
        var puzzle = PuzzleManager.Instance;
        // The length of the extra time comes from the activity, while the source says whether a
        // video or a ticket paid for it.
        puzzle.AddTime(activity.GetAdditionBattleTime(), timeSource);
        // The revival is counted when it belongs to the stair play that is running now; the
        // UPSTAIR route gets its time but no count.
        if (route == StairPlay.Current?.Route && route != PuzzleLevelEnterType.UPSTAIR) activity.AddWatchVideoResurrectionCount(1);
    }

    private static void UnlockAndStartLevel()
    {
        var puzzle = PuzzleManager.Instance;
        // The level is unlocked before it starts, so that StartPuzzle below already meets an open
        // level.
        PlayerDataManager.Instance.SetUnlockState(puzzle.CurrentLevel, true, false);
        PlayerDataManager.Instance.SetAfDataRewardUnlock(1);
        puzzle.StartPuzzle(options: new() { IsFromKitInfo = UIManager.Instance.IsOpenPanel(GameState.KitInfoPanel) });
    }
}
