/*
 * Sends analytics events at login, built from what earlier runs left in storage. ReportLaunch
 * sends the launch event, with the unfinished tower level packed into one number if there is one.
 * CheckCoinOrLotteryPuzzleReport goes through the stored keys of the other ad flows and sends an
 * ad_request event for each that holds a level. Those events all pass through ReportInterrupted,
 * which adds the same closing state.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>What analytics learns at login: the launch, the purchases so far, and ad flows that the last run left unfinished.</summary>
public static class LaunchReports
{
    private const int Interrupted = 2;
    private const int PiecesPerLevelNumber = 10_000;

    /// <summary>
    /// The numbers are sent as they are in the ad_request event, so renumbering a member changes
    /// what the data means.
    /// </summary>
    private enum AdFlow
    {
        LevelCoins = 2,
        Lottery = 3,
        FortuneVideo = 4,
        TowerTip = 6,
        FortunePurchase = 8,
        SecondWorldTurntable = 10,
    }

    extension(PlayerDataManager player)
    {
        /// <summary>A new player of a Chinese channel, whose activation may be reported to the channel.</summary>
        public bool IsNewUserCanReportThirdActiveEvent() => ChannelActivation.MayReportNewUser.Value;

        // Sends 2 for a player marked as cheating and 1 for others, then the sum paid in dollars
        // without its fraction.
        public void ReportInfoInitSuccess() => ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.paySum, PlayerKeys.IsCheating.Value ? 2 : 1, (int)PlayerPurchaseData.Instance.GetPaySumUSDValue());

        public void CheckCoinOrLotteryPuzzleReport()
        {
            Report("CoinPuzzleRelieveKey", AdFlow.LevelCoins);
            // Only the second-world keys go on to note a city. If both hold a level there, the
            // later call decides which city is kept.
            NoteSecondWorldCity(player, Report("CoinWorld2PuzzleRelieveKey", AdFlow.LevelCoins));
            NoteSecondWorldCity(player, Report("CoinWorld2PuzzleTurbKey", AdFlow.SecondWorldTurntable));
            Report("CoinLotteryRelieveKey", AdFlow.Lottery);

            var fortune = FortuneManager.Instance;
            if (fortune.IsFortuneAdRelieveException(out var video)) ReportInterrupted((int)AdFlow.FortuneVideo, video);
            if (fortune.IsFortuneBuyRelieveException(out var purchase)) ReportInterrupted((int)AdFlow.FortunePurchase, purchase);
        }
    }

    internal static void ReportInterrupted(int flow, int state) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, flow, state, Interrupted);

    internal static void ReportLaunch()
    {
        var (userId, group) = (IdList.Number(UserDataManager.Instance.GetUserId()), GameManager.Instance?.GetAbTest() ?? 0);
        // Runs before the launch event is sent, so an interrupted tower tip is reported ahead of
        // the launch.
        var leftover = TakeTowerLeftover();
        if (leftover < 1) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_GameLancher, group, userId);
        else ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_GameLancher, group, userId, leftover);
    }

    /// <summary>The tower level that was left during a video and its remaining pieces, as one number.</summary>
    private static int TakeTowerLeftover()
    {
        var parts = PlayerKeys.TowerPiecesLeft.Value.Split('_');
        // Removed as soon as it is read, even if it proves unusable, so one interruption is not
        // reported again at the next launch.
        PlayerKeys.TowerPiecesLeft.Remove();
        if (parts.Length < 2) return 0;

        var level = IdList.Number(parts[0]);
        if (PlayerKeys.TowerVideoType.Value == (int)WatchVideoRewardType.TIPS) ReportInterrupted((int)AdFlow.TowerTip, level);
        // Level 12 with 34 pieces gives 12 * 10,000 + 34 = 120,034. The piece count has to stay
        // below 10,000 to keep the two readable apart. A level below 1 gives 0, which ReportLaunch
        // takes as nothing left.
        return level < 1 ? 0 : (level * PiecesPerLevelNumber) + IdList.Number(parts[1]);
    }

    /// <summary>Answers the level of the flow; 0 when there is none.</summary>
    private static int Report(string key, AdFlow flow)
    {
        // Only reads the key; the stored level stays in place.
        var level = new StoredInt(key, KeyStore.Account).Value;
        if (level != 0) ReportInterrupted((int)flow, level);
        return level;
    }

    private static void NoteSecondWorldCity(PlayerDataManager player, int level)
    {
        // A level without a row in the level table is passed over, and the noted city stays as it
        // was.
        if (LocalModelManager.Instance.LevelConfig_Level.GetBeanById(level) is not { } row) return;
        if (SecondWorldManager.Instance.IsSecondWorldCity(row.City)) player.World2ExceptionCityId = row.City;
    }
}
