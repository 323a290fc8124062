/*
 * Uses a few tips, then collects the rewards that the day's play has earned. The tips go first, as
 * each one is reported to the daily tasks, which are claimed next. The daily and weekly lists
 * share Claim, while the first days and the achievements have methods of their own. The number of
 * models is remembered from day to day, so an instance must stay with one player.
 */
using Brenvale.Game.Progress;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Uses some tips, and claims the daily and weekly tasks, those of the first days, and achievements.</summary>
internal sealed class Tasks : IHabit
{
    /// <summary>What the day's tasks ask for; an experienced player seldom needs more.</summary>
    private const int TipsOfTasks = 2;

    /// <summary>
    /// The models built up to the last call of TipsToday, zero before the first.
    /// </summary>
    private int modelsBefore;

    public void Practise(EconomyGame game)
    {
        game.Note("tips");
        var tips = TipsToday(game);
        for (var tip = 0; tip < tips && game.TryPay(GoodsType.Tip, 1); tip++)
        {
            DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.Prompt, 1);
            game.Settle();
        }

        game.Note("daily tasks");
        Claim(game, DAILYTASK_GLOBAL_CONFIG, DAILYTASK_GET_TASK_REWARD);
        for (var gift = 1; gift <= 6; gift++)
            game.Tell(DAILYTASK_GET_GIFT_REWARD, new DailyTaskGiftReqGetReward(gift, game.Habits.HasMonthCard, []));
        game.Note("weekly tasks");
        Claim(game, WEEKLYTASK_GLOBAL_CONFIG, WEEKLYTASK_GET_REWARD);
        game.Tell(WEEKLYTASK_EXCHANGE_ITEM, new WeeklyTaskExchangeReqData(1));

        game.Note("first days");
        ClaimFirstDays(game);
        game.Note("achievements");
        ClaimAchievements(game);
    }

    /// <summary>A beginner asks for a tip in every new model, later in some.</summary>
    private int TipsToday(EconomyGame game)
    {
        // The rate goes by the models built before today. Going from 40 to 46 gives 6 / 1 = 6
        // tips, from 60 to 72 gives 12 / 3 = 4, and from 200 to 212 gives 12 / 8 = 1, which is
        // raised to 2.
        var (newModels, modelsPerTip) = (game.ModelsBuilt - modelsBefore, modelsBefore switch { < 50 => 1, < 150 => 3, _ => 8 });
        // Has to follow the subtraction, or no model would count as new.
        modelsBefore = game.ModelsBuilt;
        return Math.Max(TipsOfTasks, newModels / modelsPerTip);
    }

    private static void Claim(EconomyGame game, int list, int claim)
    {
        // A missing reply counts as an empty list.
        foreach (var task in game.Ask<TaskListData>(list, new DailyTaskConfigReqData([], []))?.dayTasks ?? [])
        {
            if (task.status == (int)DailyTaskStatus.CanReceive) game.Tell(claim, new DailyTaskReqGetReward(task.taskId, []));
        }
    }

    private static void ClaimFirstDays(EconomyGame game)
    {
        if (game.Ask<SevenSignGlobalData>(SEVEN_SIGN_GLOBAL_CONFIG) is not { } days) return;

        foreach (var task in days.sevenTaskInfo.SelectMany(day => day.sevenTasks).Where(task => task.status == SevenSignStatus.CanReceive))
            game.Tell(SEVEN_SIGN_TASK_REWARD, new SevenSignTaskRewardReqData { taskId = task.id });
        // The list was fetched before the tasks above were claimed, so a box may have become ready
        // since; that is why all but the received ones are tried.
        foreach (var box in days.sevenTaskBox.Where(box => box.status != SevenSignStatus.Received))
            game.Tell(SEVEN_SIGN_Box_REWARD, new SevenSignBoxRewardReqData { taskBoxId = box.id });
    }

    private static void ClaimAchievements(EconomyGame game)
    {
        var manager = AchievementDataManager.Instance;
        // ToList fixes the selection first, because claiming may change the states that the filter
        // reads.
        foreach (var city in manager.Cities.Where(city => city.IsReward).ToList()) Claim(city.Id, AchievementType.City);
        foreach (var system in manager.Systems.Where(system => system.CanReceive || system.IsReward).ToList())
            Claim(system.Id, AchievementType.System);

        // Hides the static Claim inside this method, so the two loops above call this one.
        void Claim(int id, AchievementType type)
        {
            manager.Claim(id, type);
            game.Settle();
        }
    }
}
