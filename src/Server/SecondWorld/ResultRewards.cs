/*
 * Pays the one open reward in progress.State.Reward, as far as the request's type asks for it.
 * PayCoins and PayBox mark in the state what they paid and list it in paid; if that list stays
 * empty, Take refuses. Success and these refusals carry the same description, which is made after
 * the payments.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Pays what the last result owes: its coins, once or three times, and its box.</summary>
internal sealed class ResultRewards(Player player, SecondWorldProgress progress)
{
    private const int Triple = 3;

    private readonly Bill bill = new(player);
    private readonly List<GetLevelRewardType> paid = [];

    public Reply<object> Take(ReqGetLevelReward request)
    {
        if (progress.State.Reward is not { } reward || reward.Level != request.levelId) return Refuse(request, WorldTwoCode.CoinsTaken);

        var isVideo = request.type == GetLevelRewardType.AdCoin;
        // Without coins left no video is charged, and the request ends as CoinsTaken below.
        if (isVideo && reward.Coins > 0 && !bill.PayForVideo(request.costAds)) return bill.Shortage;

        // 40 coins become 120 for a video, or when the request claims isVip and a month card is in
        // fact running.
        if (request.type != GetLevelRewardType.TreasueBox) PayCoins(reward, isVideo || (request.isVip == 1 && MonthCard.IsRunning(player)));
        if (request.type is GetLevelRewardType.TreasueBox or GetLevelRewardType.All) PayBox(reward);
        if (paid.Count == 0)
            return Refuse(request, request.type == GetLevelRewardType.TreasueBox ? WorldTwoCode.BoxTaken : WorldTwoCode.CoinsTaken);

        progress.Keep();
        return Describe(request);
    }

    private void PayCoins(SecondWorldState.OpenReward reward, bool isTripled)
    {
        if (reward.Coins == 0) return;
        bill.Give(Goods.Coin, reward.Coins * (isTripled ? Triple : 1));
        // Zero marks the coins as taken, so that neither a second request nor LevelChallenge's
        // leftovers pay them again.
        reward.Coins = 0;
        paid.Add(GetLevelRewardType.Coin);
    }

    private void PayBox(SecondWorldState.OpenReward reward)
    {
        if (reward.Box == TreasureBoxType.None || reward.IsBoxTaken) return;
        TreasureBoxes.Give(player, reward.Box, bill);
        reward.IsBoxTaken = true;
        paid.Add(GetLevelRewardType.TreasueBox);
    }

    private Reply<object> Refuse(ReqGetLevelReward request, int code) => new(code, Describe(request));

    private GetLevelRewardData Describe(ReqGetLevelReward request)
    {
        var reward = progress.State.Reward;
        var isCurrent = reward?.Level == request.levelId;
        // Three stars on record without a waiting box are read as a box already taken.
        var hasThreeStars = progress.State.Levels.GetValueOrDefault(request.levelId) is { Stars: 3 };
        return new()
        {
            cityId = request.cityId,
            levelId = request.levelId,
            type = request.type,
            isVip = request.isVip,
            changeItemList = bill.Totals,
            getCoin = isCurrent && reward!.Coins > 0,
            getBox = isCurrent && reward is { Box: not TreasureBoxType.None, IsBoxTaken: false } ? TreasureBoxState.Ready
                : hasThreeStars ? TreasureBoxState.Taken
                : TreasureBoxState.Unearned,
            blueBoxTimes = TreasureBoxes.Count(progress),
            rewardTypeList = paid,
        };
    }
}
