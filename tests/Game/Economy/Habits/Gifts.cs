/*
 * Collects rewards that need no play, each group under its own note. Most requests are sent
 * without looking at the answer, so a refusal does not hold up the next one. Only the festival
 * reads a state back, to learn which tasks and bags to ask for.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Takes what a visit alone brings: the month card's share, the store's videos, and the gifts of sign-ins and festivals.</summary>
internal sealed class Gifts : IHabit
{
    private const int Festival = 14, VideoCoins = 7;
    private static readonly int[] storeVideos = [2, 1];

    public void Practise(EconomyGame game)
    {
        game.Note("month card");
        if (game.Habits.HasMonthCard)
        {
            // The manager sends this request itself, so Settle follows before the visit goes on.
            CurrencyVerificationManager.Instance.RequestVipMonetarySync(null, null);
            game.Settle();
        }

        game.Note("store videos");
        foreach (var row in storeVideos) game.TellForVideo(STORE_AD_RECEIVE_MESSAGE, new StoreAdReceiveReqData { shopId = row });
        game.TellForVideo(STORE_AD_REWARD_GOODS, new StoreAdRewardGoodsReqData { id = VideoCoins });
        game.Note("sign-in week");
        game.Tell(ANNIVERSARY_SIGN_DATA);
        game.Note("festival");
        Celebrate(game);
    }

    private static void Celebrate(EconomyGame game)
    {
        game.Tell(FESTIVAL_GLOBAL_CONFIG, new RequestGlobalCfgReq(Festival, []));
        // The cast gives the collection expression a type, which foreach needs.
        foreach (var kind in (FestivalTaskKind[])[FestivalTaskKind.Login, FestivalTaskKind.Token, FestivalTaskKind.Diamond])
            game.Tell(FESTIVAL_GET_TASK_REWARD, new ReceiveTaskRewardReq(0, Festival, ReceiveTaskRewardReq.All, kind));
        // Asked again after the claims above, so the tasks and bags are read from a later state.
        // Without a reply both loops below are empty.
        var state = game.Ask<FestivalConfigData>(FESTIVAL_GLOBAL_CONFIG, new RequestGlobalCfgReq(Festival, []));
        foreach (var task in state?.springTaskList ?? [])
            game.Tell(FESTIVAL_COLLECT_TASK_REWARD, new SpringCollectTaskRewardReqData(Festival, task.taskId));
        foreach (var bag in state?.springGifts.Where(bag => bag.state is SpringGiftState.CanGet or SpringGiftState.CanBuy) ?? [])
            game.Tell(FESTIVAL_UNLOCK_GIFT, new ReqUnlockGift(Festival, bag.id));
        game.Tell(ANNIVER2_GET_TASK_REWARD, new AnniversaryTaskRewardReqData([2, 6, 9, 12, 15, 18, 21, 24]));
    }
}
