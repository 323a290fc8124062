using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The travel diary's messages. It counts what the daily tasks count, under the same numbers.</summary>
internal sealed class TravelDiaryMessages() : ActivityMessages(ActivityOpenStateType.TravelDiary), IActCounter
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.TRAVEL_GLOBAL_CONFIG, (Player player, TravelDiaryConfigReqData _) => Read(player));
        routes.On(NetMessageId.TRAVEL_GET_TASK_REWARD, (Player player, TraveDiaryReqGetReward request) =>
        {
            var data = new TraveDiaryRewardData();
            return WhileOpen(player, diary => diary.Claim(request.taskId, data), _ => data);
        });
        routes.On(NetMessageId.TRAVEL_SEND_TASK_DATA, (Player player, TraveDiaryReqEventData request) => Report(player, request));
        routes.On(NetMessageId.TRAVEL_BUY_TRAVEL, (Player player, TraveDiaryReqBuyTravel _) => BuyMiles(player));
        routes.On(NetMessageId.TRAVEL_EXCHANGE_REWARD, (Player player, TraveDiaryReqExchangeReward request) =>
        {
            List<CBagItem> totals = [];
            return WhileOpen(player, diary => diary.Take(request.exchangeId, totals),
                _ => new TravelExchangeRewardData(TravelDiary.Id, totals, request.exchangeId));
        });
    }

    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        // These come by a report of their own.
        if (act == PlayerAct.EnterFortuneTower || !RoundOf(player).IsRunning) return;

        var diary = new TravelDiary(player);
        diary.Count((int)act, amount, subject);
        diary.Keep();
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var diary = new TravelDiary(player);
        record.isFinish = diary.IsFinished ? 1 : 0;
        record.redPoint = round.IsRunning && diary.State.IsOpen && diary.HasSomethingToTake ? 1 : 0;
    }

    /// <summary>The tasks that differ from an earlier list, reached ones first.</summary>
    public static TraveFinishEventData ChangesSince(List<TravelDiaryTaskMsgData> before, Player player) => new()
    {
        travelDiaries = [.. new TravelDiary(player).Tasks.Except(before).OrderByDescending(task => task.status)],
    };

    private Reply<TraveDiaryConfigData> Read(Player player)
    {
        var (round, diary) = (RoundOf(player), new TravelDiary(player));
        if (round.IsRunning && !diary.State.IsOpen)
        {
            diary.State.IsOpen = true;
            diary.Keep();
        }

        return new TraveDiaryConfigData
        {
            resTimes = round.MillisecondsLeft(player.Now),
            openStats = (int)round.State,
            travelDiaries = diary.Tasks,
            traveVal = diary.State.Miles,
            startTime = round.StartTime / 1000,
            endTime = round.EndTime / 1000,
            costDiamondNum = diary.Price,
            tavelInitVal = diary.MilesForSale,
            travelRewardedSet = diary.State.Taken,
        };
    }

    /// <summary>Only visits to the fortune tower are told in this way; the server hears of the rest by itself.</summary>
    private Reply<TraveFinishEventData> Report(Player player, TraveDiaryReqEventData request)
    {
        if (!RoundOf(player).IsRunning) return NetWorkErrorCode.TraveDiary_End;

        var diary = new TravelDiary(player);
        var before = diary.Tasks;
        if (request.subEventType == (int)PlayerAct.EnterFortuneTower) diary.Count(request.subEventType, 1, 0);
        diary.Keep();
        return ChangesSince(before, player);
    }

    private Reply<TraveDiaryBuyTravelData> BuyMiles(Player player)
    {
        if (!RoundOf(player).IsRunning) return NetWorkErrorCode.TraveDiary_End;
        if (!player.Goods.Spend(Goods.Diamond, new TravelDiary(player).Price)) return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        // The payment counts for a task, so the diary is read only now.
        var diary = new TravelDiary(player);
        diary.AddBoughtMiles();
        diary.Keep();
        return new TraveDiaryBuyTravelData
        {
            travelId = TravelDiary.Id,
            traveVal = diary.State.Miles,
            diamond = player.Goods.Count(Goods.Diamond),
            costDiamondNum = diary.Price,
        };
    }

    /// <summary>Works on the player's diary and stores it; a refusal undoes both.</summary>
    private Reply<T> WhileOpen<T>(Player player, Func<TravelDiary, int> work, Func<TravelDiary, T> describe)
        where T : class
    {
        if (!RoundOf(player).IsRunning) return NetWorkErrorCode.TraveDiary_End;

        var diary = new TravelDiary(player);
        var code = work(diary);
        if (code != NetWorkErrorCode.OK) return code;

        diary.Keep();
        return describe(diary);
    }
}
