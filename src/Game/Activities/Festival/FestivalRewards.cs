/*
 * Unlocks the level, head, frame or card that a server reward names. Each case of Unlock looks the
 * item up and checks its state in its own guard, so an unknown or already unlocked item matches
 * nothing and is left alone, as goods are.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The festival's rewards that are no goods.</summary>
internal static class FestivalRewards
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static PlayerHeadManager Heads => PlayerHeadManager.Instance;

    /// <summary>Lets the player use a reward that the server has given, unless it is unlocked already.</summary>
    public static void Unlock(SpringRewardItemData reward)
    {
        switch (reward.rewardType)
        {
            case FestivalRewardType.Level when !Player.GetIsUnlocked((PuzzleName)reward.typeId):
                Player.SetUnlockState((PuzzleName)reward.typeId, true);
                break;
            // The lock state is asked for and set by the head's icon name, not by its number;
            // frames go by BgName likewise.
            case FestivalRewardType.Head when Heads.GetPlayerHeadDataById(reward.typeId) is { HeadIconName: var head }
                && !Player.GetLuckyHeadLockState(head):
                Player.SetLuckyHeadUnlockState(true, head);
                break;
            case FestivalRewardType.Frame when Heads.GetPlayerHeadAvatarDataById(reward.typeId) is { BgName: var frame }
                && !Heads.IsAvatarFrameUnlocked(frame):
                Player.UnlockPlayerIconBgAndSetRedPoint(frame);
                break;
            // The reward carries a goods number, which must become a card id first; negative
            // results are skipped.
            case FestivalRewardType.Card when Heads.GetPlayerCardIdByGoodsId((GoodsType)reward.typeId) is >= 0 and var card
                && !Heads.IsPlayerCardUnlock(card):
                Heads.UnlockPlayerCardById(card);
                break;
        }
    }
}
