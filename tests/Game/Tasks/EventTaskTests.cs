/*
 * Checks how daily tasks follow the events they belong to: when they are shown, when playing
 * lights the dot, and when a player who owns everything can no longer do them. The table of events
 * pairs each task with the activity to start, the function to unlock and an action that plays
 * once. One test plays through that table; the others ask TaskActivities directly, with states set
 * by hand.
 */
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tasks;

/// <summary>Events count for their daily tasks at once, long before the server's list is asked for again.</summary>
/// <remarks>The server must know enough finished levels, too.</remarks>
public sealed class EventTaskTests() : ActivityTest(PlayerStage.Rich)
{
    /// <summary>
    /// Each Play must count exactly once. Both gacha tasks need the same function, and a run of
    /// combos is entered only from the callback of DrawRun, when it has been drawn.
    /// </summary>
    private static readonly (DailyTaskNewType Task, ActivityOpenStateType Event, FunctionIdType Function, Action Play)[] events =
    [
        (DailyTaskNewType.JoinGacha, ActivityOpenStateType.Gacha, FunctionIdType.Gacha, Draw),
        (DailyTaskNewType.JoinDailyGacha, ActivityOpenStateType.DailyGacha, FunctionIdType.Gacha,
            () => DailyGachaManager.Instance.Draw(DrawType.Free, false, _ => { })),
        (DailyTaskNewType.JoinCombos, ActivityOpenStateType.CombosPop, FunctionIdType.Combos,
            () => CombosPopManager.Instance.DrawRun(_ => CombosPopManager.Instance.Enter(_ => { }))),
        (DailyTaskNewType.JoinAdventure, ActivityOpenStateType.Adventure, FunctionIdType.Adventure, Roll),
    ];

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    [Fact]
    public void ATaskGoesWithItsEventUnlessItsRewardWaits()
    {
        // Whether these events run is told with their tasks.
        DailyTaskNewType[] tasks =
        [
            DailyTaskNewType.JoinGacha, DailyTaskNewType.JoinDailyGacha, DailyTaskNewType.JoinCombos, DailyTaskNewType.JoinAdventure,
            DailyTaskNewType.JoinHunt, DailyTaskNewType.JoinGraffitiChamber, DailyTaskNewType.JoinCivilizationTree,
        ];
        DailyTaskNewType[] others = [DailyTaskNewType.JoinClimbTower, DailyTaskNewType.JoinWorkshop];
        Player.FirstWorldLevelCompleteCount = 100;

        // Equal to the whole array means that each type passes the filter, so a running event
        // shows its task.
        Assert.Equal(tasks, tasks.Where(type => IsShown(type, ActivityOpenStateEnum.Started, DailyTaskStatus.UnReceive)));
        Assert.DoesNotContain(tasks, type => IsShown(type, ActivityOpenStateEnum.Ended, DailyTaskStatus.UnReceive));
        // A reward that waits keeps the task in the list after its event has ended; this holds for
        // the two others as well.
        Assert.All(tasks.Concat(others), type => Assert.True(IsShown(type, ActivityOpenStateEnum.Ended, DailyTaskStatus.CanReceive)));

        static bool IsShown(DailyTaskNewType type, ActivityOpenStateEnum state, DailyTaskStatus status)
        {
            var row = LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans().Find(row => row.TaskType == (int)type)!;
            var task = new DailyTaskData(row);
            // The zeros fill the constructor, and the initializer then sets the two values that
            // the rule depends on here. The task is built apart from the manager, so no list
            // changes.
            task.Apply(new(row.Id, 0, 0, 0, 0, 0, 0, 0) { openStatus = (int)state, status = (int)status });
            return TaskActivities.IsShown(task);
        }
    }

    [Fact]
    public void TheLastPlayThatATaskAsksForLightsTheDot()
    {
        foreach (var (task, activity, function, play) in events)
        {
            // The order matters: the function is unlocked and the round started before the lists
            // are requested, so that they come with the event running.
            Unlock(function);
            StartRound(activity);
            Tasks.RequestLists();
            Settle();
            var needed = LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans().Find(row => row.TaskType == (int)task)!;
            // For a task that asks for 3 plays, the dot must be out before plays 1, 2 and 3 and
            // lit after the third. It must also be out again when the next event begins.
            for (var played = 0; played < needed.TaskConditionNum; played++)
            {
                // The task and the number of plays are equal on both sides; they only tell in the
                // message which case has failed.
                Assert.Equal((task, played, false), (task, played, Tasks.CanShowRedPoint()));
                play();
                Settle();
            }

            Assert.Equal((task, true), (task, Tasks.CanShowRedPoint()));
        }
    }

    /// <summary>Its task gives way to another one then.</summary>
    [Fact]
    public void WhoeverHasWonAllOfAnEventCannotDoItsTask()
    {
        List<(DailyTaskNewType Task, ActivityOpenStateType Event)> tasks =
        [
            (DailyTaskNewType.JoinFortune, ActivityOpenStateType.Fortune), (DailyTaskNewType.JoinWorkshop, ActivityOpenStateType.WorkShop),
            (DailyTaskNewType.JoinGraffitiChamber, ActivityOpenStateType.GraffitiChamber),
            (DailyTaskNewType.JoinCombos, ActivityOpenStateType.CombosPop), (DailyTaskNewType.JoinHunt, ActivityOpenStateType.TreasureHunt),
            (DailyTaskNewType.JoinAdventure, ActivityOpenStateType.Adventure),
        ];
        Player.FirstWorldLevelCompleteCount = 1000;
        foreach (var (_, activity) in tasks) Run(activity);
        // While the events run and nothing is won, none of the tasks may count as exhausted.
        // Without this check, the last assert could pass for the wrong reason.
        Assert.DoesNotContain(tasks, each => Exhausted().Contains(each.Task));

        // The keys are copied first, since a dictionary that changes while it is walked through
        // can throw. Owned levels, the finished mark and the character's forms are all set, as the
        // events don't share one sign of being won.
        foreach (var level in Player.LevelDataDic.Keys.ToList()) Player.SetUnlockState(level, true);
        foreach (var (_, activity) in tasks) Hub.GetActivityOpenStateData(activity)!.isFinish = 1;
        var character = FortuneManager.Instance.Character!;
        character.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        character.UnlockHeterochromiaHead();
        // Intersect keeps the order of its first sequence, so the finished tasks must also come in
        // the order of the list above.
        Assert.Equal(tasks.Select(each => each.Task), Exhausted().Intersect(tasks.Select(each => each.Task)));

        // The first task of each type has its number and 01 behind it.
        static IEnumerable<DailyTaskNewType> Exhausted() =>
            TaskActivities.GetFinishedActivityList(_ => true).Select(task => (DailyTaskNewType)(task / 100));
    }

    private static void Draw()
    {
        var gacha = GachaManager.Instance;
        // Each step waits in the callback of the one before: the kits must be loaded before the
        // first can be wished for, and the wish made before the free draw.
        gacha.Load(() => gacha.MakeWish((Kit)gacha.KitIds[0], () => gacha.Draw(DrawType.Free, false, () => { })));
    }

    /// <summary>The moves that an event of the board gives don't count.</summary>
    private static void Roll() => AdventureManager.Instance.Roll(reply =>
    {
        // Rolls again from the reply as long as the board paid for the move, so one call ends with
        // a roll that counts. A reply without data doesn't match the pattern and ends the chain.
        if (reply.Data is { costType: AdventureRollCost.Event }) Roll();
    });
}
