using Brenvale.Game.Activities.ClimbTower;

namespace Brenvale.Game.Player;

/// <summary>
/// The red dots of the profile. The "UnLock" flags mark what the player has won and not looked at yet; the numbers tell how
/// many heads, frames and cards exist now and how many the player has seen listed.
/// </summary>
public static class LookRedDots
{
    private const int FirstRankingFrame = 1;

    /// <summary>The reward frame of a tower's A/B test, while that tower is not released.</summary>
    internal static PlayerIconBg? HeldBackFrame
    {
        get
        {
            ITicketTower[] towers = [ClimbTowerDiversifiedActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance];
            var tested = Array.Find(towers, tower => tower.GetCurrIconBg() is not null);
            return tested?.IsMustReleaseClimber() == false ? tested.GetCurrIconBg() : null;
        }
    }

    extension(PlayerDataManager player)
    {
        public void RefreshPlayerHeadRedDot() => player.RedDotChanged.Raise();

        public bool GetPlayerIconUnlock(string name) => LookKeys.HeadIsNew(name).Value;

        public void AddPlayerIconUnlock(string name)
        {
            if (name != $"{player.GetPlayerIcon()}") Mark(player, LookKeys.HeadIsNew(name), true);
        }

        public void RemovePlayerIconUnlock(string name) => Mark(player, LookKeys.HeadIsNew(name), false);

        public bool GetPlayerIconBgUnlock(string name) => LookKeys.FrameIsNew(name).Value;

        public void AddPlayerIconBgUnlock(string name)
        {
            if (name != $"{player.GetPlayerIconBg(true)}" && name != $"{player.GetPlayerIconBg(false)}")
                Mark(player, LookKeys.FrameIsNew(name), true);
        }

        public void RemovePlayerIconBgUnlock(string name) => Mark(player, LookKeys.FrameIsNew(name), false);

        public bool GetPlayerCardUnlock(int cardId) => LookKeys.CardIsNew(cardId).Value;

        public void SetPlayerCardUnlock(int cardId, bool isNew) => Mark(player, LookKeys.CardIsNew(cardId), isNew);

        public void RemovePlayerCardUnlock(int cardId) => player.SetPlayerCardUnlock(cardId, false);

        public int GetCurrIconMaxNumber() => Enum.GetValues<PlayerIcon>().Length;

        public int GetLastIconMaxNumber() => LookKeys.HeadsSeen.Value;

        public void UpdatePlayerIcon() => LookKeys.HeadsSeen.Value = player.GetCurrIconMaxNumber();

        /// <summary>One less than there are frames; saved games hold it so.</summary>
        public int GetCurrIconBgMaxNumber() => Enum.GetValues<PlayerIconBg>().Length - (HeldBackFrame is null ? 1 : 2);

        public int GetLastIconBgMaxNumber() => LookKeys.FramesSeen.Value;

        public void UpdatePlayerIconBg() => LookKeys.FramesSeen.Value = player.GetCurrIconBgMaxNumber();

        public int GetLastCardMaxNumber() => LookKeys.CardsSeen.Value;

        public void UpdatePlayerCardNum(int count) => LookKeys.CardsSeen.Value = count;

        /// <summary>A version whose only news is a frame that is still held back lights no red dot.</summary>
        public void TryUpdateLastVersionIconBgNum()
        {
            var news = PlayerHeadManager.Instance.Frames.FindAll(frame => frame.IsNew);
            if (PlayerHeadManager.Instance.IsCurVerHeadBgNumMax() || news.Exists(frame => frame.BgGetType != FirstRankingFrame)) return;
            if (!news.Exists(frame => frame.BgName == $"{HeldBackFrame}")) return;

            player.UpdatePlayerIconBg();
            player.RefreshPlayerHeadRedDot();
        }
    }

    private static void Mark(PlayerDataManager player, StoredBool flag, bool isNew)
    {
        flag.Value = isNew;
        player.RefreshPlayerHeadRedDot();
    }
}
