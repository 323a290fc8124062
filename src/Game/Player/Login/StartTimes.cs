/*
 * Keeps the install time, the last start and today's start count in stored keys, and decides from
 * them whether the player comes back after a long absence. SyncIsReturnPlayerData fills in a
 * missing last start and then asks for the server time, which arrives in OnServerTime. That method
 * measures the absence from the stored start before overwriting it, and WelcomeBack acts on the
 * result.
 */
using Brenvale.Game.Activities.Invite;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>When the game was installed and last started, and whether the player is back after a long time.</summary>
public static class StartTimes
{
    extension(PlayerDataManager player)
    {
        public DateTime? GetGameSetupTime() => PlayerKeys.Installed.Value;

        public void SetGameSetupTime(DateTime time) => PlayerKeys.Installed.Set(time);

        public DateTime? GetLastGameStartUpTime() => PlayerKeys.LastStart.Value;

        public void SetLastGameStartUpTime(DateTime time) => PlayerKeys.LastStart.Set(time);

        public int GetGameStartUpTimes() => PlayerKeys.StartsToday.Value;

        public void AddGameStartUpTimes(int times) => PlayerKeys.StartsToday.Value += Math.Max(times, 0);

        // Leaves 1 rather than 0, so a following AddGameStartUpTimes(1) gives 2.
        public void ResetGameStartUpTimes() => PlayerKeys.StartsToday.Value = 1;

        public bool IsBannerPopToday() => PlayerKeys.BannerShownToday.IsSet;

        public void SetBannerPopKey(int value) => PlayerKeys.BannerShownToday.Value = value;

        public void SyncIsReturnPlayerData()
        {
            if (player.GetLastGameStartUpTime() is null) player.SetLastGameStartUpTime(TimeManager.Now);
            player.SyncServerTime();
        }

        public void SyncServerTime() => ServerTimeUtils.GetRealServerTime(player.OnServerTime);

        public void OnServerTime(bool isKnown, DateTime serverTime)
        {
            var last = player.GetLastGameStartUpTime();
            if (!isKnown)
            {
                player.IsReturnPlayer = false;
                // The device clock may move the stored start forward but not back: with a clock
                // set to an earlier day, the later time stays.
                if (last is null || TimeManager.Now > last) player.SetLastGameStartUpTime(TimeManager.Now);
                return;
            }

            // Must run before the new start is stored, or the absence would be zero. With no last
            // start the difference is null and the welcome is skipped.
            if (serverTime - last is { } absence) WelcomeBack(player, absence);
            player.SetLastGameStartUpTime(serverTime);
        }
    }

    private static void WelcomeBack(PlayerDataManager player, TimeSpan absence)
    {
        if (absence.TotalDays >= StoreTerms.ReturnPackDays)
        {
            player.IsReturnPlayer = true;
            player.PlayerReturned.Raise(true);
        }

        InviteManager.Instance.SetIsNewPlayer(absence.Ticks);
    }
}
