/*
 * Keeps the local arena and tower badges in step with the server's replies. Arena records enter
 * through Apply and tower records through UpdateTowerAchievementDatasByServer; both pass through
 * StoreWins, which saves the win count and hands it to UpdateSysAchievementInfo to set the state,
 * the medal and the pop-up. The lookups then read that state to walk a badge's ladder.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The badges of the arena and the tower, which the server decides. Those of one group form a ladder.</summary>
public static class Badges
{
    extension(AchievementDataManager manager)
    {
        /// <summary>Fetches the arena's badges.</summary>
        public void RequestSelectAchievement() => NetWorkManager.Instance.Send<List<ArenaAchievementData>>(
            NetMessageId.ARENA_SELECT_ACHIEVEMENT, null, reply =>
            {
                // The records are applied before the event, so its listeners find them in place.
                // After a failure the event is still raised, with the old records.
                if (reply.IsOk) reply.Data.ForEach(data => manager.Apply(data));
                manager.SelectionAnswered.Raise(reply.State);
            }, SendOptions.Silent);

        public void UpdateTowerAchievementDatasByServer(List<TowerAchieve>? towerAchieves)
        {
            foreach (var (id, sum, state) in towerAchieves ?? [])
            {
                // A received badge with a sum of 3 becomes Settled with 3 wins, which IsGot
                // accepts. One that can be received becomes Receivable with 0, and any other state
                // becomes Settled with 0, which reads as not won.
                var type = state == TowerAchievementState.CanReceive ? SysAchievement.Receivable : SysAchievement.Settled;
                manager.StoreWins(id, state == TowerAchievementState.Received ? sum : 0, type);
            }

            GameManager.Instance.OrNone()?.UpdateMainRedDot.Raise();
        }

        /// <summary>Sets a badge's state; one whose reward waits queues its pop-up, unless that was shown before.</summary>
        public void UpdateSysAchievementInfo(int achieveId, int curCount, bool isFromLogin, int type)
        {
            if (manager.GetSysAchievementById(achieveId) is not { IsBadge: true } badge) return;

            (badge.CurCount, badge.Type) = (curCount, type);
            // CanReceive and IsGot are computed from the count and type set just above, so this
            // has to follow them. A badge has one medal only, and Copper stands for won, claimed
            // or not.
            badge.SysAchievementLevel = badge.CanReceive || badge.IsGot ? SysAchievementLevel.Copper : SysAchievementLevel.None;
            if (badge.IsGot) manager.AddSysAchieveRewardIds(badge);
            if (badge.CanReceive && !isFromLogin && !WasShown(badge)) manager.PopUps.Add(badge);
        }

        public ArenaAchievementData? GetArenaAchievementDataById(int achieveId) => manager.ArenaData.GetValueOrDefault(achieveId);

        public int GetSysAchieveGotTime(int achievementId) => AchievementKeys.Wins(achievementId).Value;

        public List<SysAchievement> GetSysAchievementsByGroupId(int groupId) => manager.Systems.FindAll(each => each.GroupId == groupId);

        /// <summary>The next badge of the same ladder.</summary>
        public SysAchievement? GetNextSysAchievementById(int achieveId) => manager.GetSysAchievementById(achieveId) is { } achievement
            ? manager.GetSysAchievementsByGroupId(achievement.GroupId).Where(each => each.Id > achieveId).MinBy(each => each.Id)
            : null;

        /// <summary>The one that stands for a badge's group: the last won or the first receivable, whichever is higher.</summary>
        public SysAchievement ShownInGroup(SysAchievement badge)
        {
            // Find and FindLast go by list order, so "highest" holds only while Systems lists a
            // group by rising id. With 10 and 11 received and 12 receivable, 12 is shown; with 11
            // received and 10 receivable, 11 stays. If none is received, the given badge takes the
            // place of the won one.
            var group = manager.GetSysAchievementsByGroupId(badge.GroupId);
            var won = group.FindLast(each => each.IsGot) ?? badge;
            return group.Find(each => each.CanReceive) is { } receivable && receivable.Id >= won.Id ? receivable : won;
        }

        /// <summary>The highest received badge of the group, up to this one.</summary>
        public SysAchievement? ReceivedInGroup(SysAchievement badge) =>
            manager.GetSysAchievementsByGroupId(badge.GroupId).FindLast(each => each.Id <= badge.Id && each.IsGot);

        internal void Apply(ArenaAchievementData data)
        {
            if (manager.GetSysAchievementById(data.id) is not { IsArena: true } badge) return;

            manager.ArenaData[data.id] = data;
            // A zero or negative figure leaves the earlier one standing.
            if (data.userCurrent > 0) badge.UserCurrent = data.userCurrent;
            if (data.userNext > 0) badge.UserNext = data.userNext;
            // A waiting reward is stored as 0 wins whatever the server's sum: with a userSum of 2,
            // type 0 stores 0 and type 1 stores 2.
            manager.StoreWins(data.id, data.type == SysAchievement.Receivable ? 0 : data.userSum, data.type);
        }

        internal void StoreWins(int achieveId, int wins, int type)
        {
            if (manager.GetSysAchievementById(achieveId) is null) return;
            // The saved value is written only when it differs, but the badge is updated either
            // way, since its type can change while the count stays the same.
            if (manager.GetSysAchieveGotTime(achieveId) != wins) AchievementKeys.Wins(achieveId).Value = wins;
            manager.UpdateSysAchievementInfo(achieveId, wins, isFromLogin: false, type);
        }
    }

    /// <summary>
    /// True for 2002000 to 2002002; the upper bound, 2002003, is excluded.
    /// </summary>
    internal static bool IsWonOnce(int achievementId) =>
        (SysAchievementName)achievementId is >= SysAchievementName.Win100 and < SysAchievementName.Win3000;

    internal static bool WasShown(SysAchievement badge) => ShownKey(badge).Value;

    internal static void MarkShown(SysAchievement badge) => ShownKey(badge).Value = true;

    private static StoredBool ShownKey(SysAchievement badge) =>
        badge.IsArena ? AchievementKeys.ArenaPopUpShown(badge.Id) : AchievementKeys.TowerPopUpShown(badge.Id);
}
