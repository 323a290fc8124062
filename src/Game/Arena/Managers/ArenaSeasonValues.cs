using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The values of the player's season that screens ask for.</summary>
public static class ArenaSeasonValues
{
    extension(ArenaGloableMessageData data)
    {
        public int LeftTicketCount => data.arenaResource?.challengeTimeLeft ?? 0;

        public int HadBuyTicketCount => data.arenaResource?.buyChallengeTime ?? 0;

        /// <summary>The milliseconds from the reply to the end of the week, or of the pause between two seasons.</summary>
        public long LeftFreshTime =>
            data.seasonStatus == ArenaStatus.NOT_OPEN ? data.nextSeasonStarMil : data.arenaResource?.endMill ?? 0;

        public int CurrentHonorScores => data.arena?.score ?? 0;

        public int CurrentWinningStreak => data.arena?.win ?? 0;

        public int HadGetRewardBattleCount => data.arenaResource?.rewardStartTime ?? 0;

        /// <summary>The main screen sets it when the week ends before its eyes.</summary>
        public ArenaStatus ArenaState
        {
            get => data.arenaResource?.seasonStatus ?? ArenaStatus.NOT_OPEN;
            set => data.arenaResource?.seasonStatus = value;
        }

        public int Tier => ArenaManager.Instance.ComputeTierByHonorScore(data.CurrentHonorScores);

        public int LastWeekRank => data.arena?.lastWeekRank ?? -1;

        public int LastWeekScore => data.arena?.lastWeekScore ?? 0;

        public int LastResultTier => ArenaManager.Instance.ComputeTierByHonorScore(data.LastWeekScore);

        public int CurrentToken => data.arenaResource?.token ?? 0;

        public int Token2 => data.arenaResource?.token2 ?? 0;
    }
}
