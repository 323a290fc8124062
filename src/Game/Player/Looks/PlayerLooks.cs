/*
 * Reads and stores the chosen name, head, frame and card, and records heads and frames that were
 * won. The setters for choices store first and raise their event afterwards, so listeners that
 * read back get the new value. Winning goes through PlayerHeadManager for the flag and total, and
 * through LookRedDots for the "new" mark; frames from rank lists first pass through Win, which
 * adds a flag for the ranking.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Player;

/// <summary>The name, head, frame and card that the player has chosen, and the winning of heads and frames.</summary>
public static class PlayerLooks
{
    extension(PlayerDataManager player)
    {
        /// <summary>The user id until the player chooses a name.</summary>
        public string GetPlayerName() => UserDataManager.Instance.GetString(LookKeys.Name, UserDataManager.Instance.GetUserId());

        public void SetPlayerName(string name)
        {
            UserDataManager.Instance.SetString(LookKeys.Name, name);
            ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.none);
            player.HeadChanged.Raise();
        }

        public int GetChangeNameCount() => LookKeys.Renames.Value;

        public void AddChangeNameCount(int count) => LookKeys.Renames.Value += count;

        public PlayerIcon GetPlayerIcon() => (PlayerIcon)LookKeys.Head.Value;

        public void SetPlayerIcon(PlayerIcon head)
        {
            LookKeys.Head.Value = (int)head;
            player.HeadChanged.Raise();
        }

        /// <summary>The player has one frame for times as a VIP and one for all others.</summary>
        public PlayerIconBg GetPlayerIconBg(bool isVip) => (PlayerIconBg)LookKeys.Frame(isVip).Value;

        // Writes one of two separate choices; the other stays, so it is found again when VIP
        // status changes.
        public void SetPlayerIconBg(PlayerIconBg frame, bool isVip)
        {
            LookKeys.Frame(isVip).Value = (int)frame;
            player.FrameChanged.Raise();
        }

        public int GetPlayerCardVal() => LookKeys.Card.Value;

        public void SetPlayCardKey(int cardId)
        {
            LookKeys.Card.Value = cardId;
            player.CardChanged.Raise();
        }

        /// <summary>True when the head is owned.</summary>
        public bool GetHeadLockState(string name) => PlayerHeadManager.Instance.GetHeadIsUnlocked(name);

        public bool GetLuckyHeadLockState(string name) => player.GetHeadLockState(name);

        /// <summary>Unlocks a head, whatever the value.</summary>
        public void SetLuckyHeadUnlockState(bool value, string name)
        {
            // UnlockHead does nothing for a head already owned, but the next call still marks that
            // head as new unless the player is wearing it.
            PlayerHeadManager.Instance.UnlockHead(name);
            player.AddPlayerIconUnlock(name);
        }

        public void SetF1HeadBgUnlockState(bool value, string frame) => Win(player, LookKeys.FrameOfFirstRanking(frame), value, frame);

        public void SetAroundWorldHeadBgUnlockState(bool value, string frame) =>
            Win(player, LookKeys.FrameOfAroundWorld(frame), value, frame);

        public void SetPuzzleModelHeadBgUnlockState(bool value, string frame) =>
            Win(player, LookKeys.FrameOfPuzzleModel(frame), value, frame);

        /// <summary>True when the frame was won in any rank list.</summary>
        public bool GetRankFrameIsUnlocked(string frame) =>
            LookKeys.FrameOfFirstRanking(frame).Value
            || LookKeys.FrameOfAroundWorld(frame).Value
            || LookKeys.FrameOfPuzzleModel(frame).Value;

        public void UnlockPlayerIconBgAndSetRedPoint(string frame)
        {
            // Skips the "new" mark when the frame is already chosen, either as the VIP frame or as
            // the ordinary one.
            player.AddPlayerIconBgUnlock(frame);
            PlayerHeadManager.Instance.UnlockAvatarFrame(frame);
        }

        public int GetStoredFrameCount() => LookKeys.FramesOwned.Value;

        // A negative count is ignored. Frames are added through AchievementCounters, so that the
        // total is tied to an achievement, while the head total below is a plain stored number.
        public void AddStoredFrameCount(int count)
        {
            if (count >= 0) AchievementCounters.Add(LookKeys.FramesOwned, count, SysAchievementName.LoveAvaterFrame);
        }

        // Replaces the total, as ResetDataFromServer does after a recount; use AddStoredHeadCount
        // for a single gain.
        public void SetStoredHeadCount(int count) => LookKeys.HeadsOwned.Value = count;

        public void AddStoredHeadCount(int count) => LookKeys.HeadsOwned.Value += Math.Max(count, 0);
    }

    /// <summary>
    /// Two flags result from a win: the ranking's own, which GetRankFrameIsUnlocked reads, and the
    /// general one behind UnlockAvatarFrame, which guards the stored total.
    /// </summary>
    private static void Win(PlayerDataManager player, StoredBool ranking, bool value, string frame)
    {
        // Stored before the next call because that call can raise RedDotChanged, and listeners may
        // ask at once whether the frame is unlocked.
        ranking.Value = value;
        player.UnlockPlayerIconBgAndSetRedPoint(frame);
    }
}
