/*
 * Claims the finished diary tasks one by one, then tries each reward in ascending order, as the
 * claims may have brought it into reach.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Claims the miles of its tasks, and takes what they have reached.</summary>
internal sealed class TravelDiary : IHabit
{
    private const int Diary = 70, Rewards = 5;

    public void Practise(EconomyGame game)
    {
        game.Note("travel diary");
        if (!EconomyGame.IsUnlocked(FunctionIdType.TravelDiary)) return;

        // The diary is fetched again after each claim. A refused claim ends the loop, as the same
        // task would otherwise be found again without end.
        while (game.Ask<TraveDiaryConfigData>(TRAVEL_GLOBAL_CONFIG, new TravelDiaryConfigReqData(Diary)) is { } diary
            && diary.travelDiaries.Find(task => task.status == (int)TravelDiaryTaskStatu.CanReceive) is { } task
            && game.Tell(TRAVEL_GET_TASK_REWARD, new TraveDiaryReqGetReward(task.taskId, Diary)))
        {
        }

        for (var reward = 1; reward <= Rewards; reward++)
            game.Tell(TRAVEL_EXCHANGE_REWARD, new TraveDiaryReqExchangeReward(Diary, reward, []));
    }
}
