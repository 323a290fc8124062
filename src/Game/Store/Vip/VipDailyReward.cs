using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Claims the daily diamonds and tips from the server, for every screen that offers them.</summary>
public static class VipDailyReward
{
    private static CurrencyVerificationManager Ledger => CurrencyVerificationManager.Instance;

    /// <summary>Claims the month card's reward if it waits. A failure offers a retry.</summary>
    public static void ClaimMonthCard(Action? onClaimed = null)
    {
        if (!VipDataManager.Instance.MonthCardRewardIsCanGet()) return;
        Claim(reward =>
        {
            PlayerData.SetGoods(GoodsType.Diamond, reward.diamond);
            PlayerData.SetGoods(GoodsType.Tip, reward.tip);
            VipDataManager.NoteRewardTime(Ledger.ConvertLongToDateTime(reward.lastRewardTime));
            VipDataManager.Instance.MarkRewardClaimed();
            StoreManager.Instance.RedPointChanged.Raise();
            onClaimed?.Invoke();
        });
    }

    /// <param name="onTotals">Given the server's totals, also when the reward had been taken before.</param>
    public static void Claim(Action<RewardedGoodsData> onTotals)
    {
        Ledger.RequestVipMonetarySync(OnReply, OfferRetry);

        void OnReply(string text)
        {
            if (!Json.TryRead<MessageDataTemplate<RewardedGoodsData>>(text, out var reply) || reply.data is null) return;
            if (reply.code is NetWorkErrorCode.OK or NetWorkErrorCode.VIP_REWARD_FAIL or NetWorkErrorCode.USER_REQUEST_REPEAT)
                onTotals(reply.data);
            else
                OfferRetry(() => Claim(onTotals));
        }

        void OfferRetry(Action retry) => RequestDialogs.AskToRetry(TextId.RequestFailed, retry);
    }
}
