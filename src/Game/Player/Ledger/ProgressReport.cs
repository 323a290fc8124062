/*
 * Builds the message that describes the player's progress, collection and profile, reading the
 * values afresh at each call and storing nothing.
 */
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Sums up how far the player has come.</summary>
internal static class ProgressReport
{
    /// <summary>
    /// The completePercent is counted in ten-thousandths: 45 finished out of 180 give 45 * 10,000 /
    /// 180 = 2500, which is 25 percent. When there is nothing to finish, it is 0 and the division
    /// is skipped.
    /// </summary>
    private const int Whole = 10_000;

    public static SendCompletePercentData Of(PlayerDataManager player)
    {
        var (finished, all) = player.MathfProgressData();
        return new SendCompletePercentData
        {
            avatar = player.GetPlayerIcon().ToString(),
            avatarFrame = player.GetPlayerIconBg(player.IsVipInEffect()).ToString(),
            completePercent = all == 0 ? 0 : finished * Whole / all,
            name = player.GetPlayerName(),
            modes = finished,
            unlockSuit = player.GetUnlockedThemeCount(),
            unlockSSRSuit = player.GetUnlockedSSRThemeCount(),
            rechargeTotal = (int)PlayerPurchaseData.Instance.GetPaySumUSDValue(),
            roleCount = player.GetUnlockedCharacterCount(),
            secRoleCount = player.GetUnlockedHeterochromiaCharacterCount(),
            headIcons = player.GetStoredFrameCount(),
            heads = PlayerHeadManager.Instance.GetUnlockHeadCount(),
        };
    }
}
