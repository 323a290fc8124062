/*
 * Keeps the day's progress in the star challenge's tasks and pays the seconds of finished ones.
 * Other code reports what a player does through Count, which turns the act into a task type and
 * raises its number. Claim marks a finished task and answers its seconds, which the caller has to
 * give to the player. An instance works on the day it was made on, and a change is stored only
 * when Keep writes days back.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The daily tasks that pay seconds for the star challenge. They are kept by themselves, because the payments of its other requests
/// count for them.
/// </summary>
internal sealed class StarTasks
{
    private const string Name = "starChallenge/tasks";

    private readonly Player player;
    private readonly StarRules rules;
    private readonly ByPeriod<StarTaskState> days;
    private readonly StarTaskState state;

    public StarTasks(Player player)
    {
        (this.player, rules) = (player, StarRules.Of(player));
        days = player.Note<ByPeriod<StarTaskState>>(Name);
        state = days.Of(player.Today);
    }

    public bool HasClaimable => rules.Tasks.Keys.Any(type => StatusOf(type) == ChallengeStarTaskStatus.Claimable);

    /// <summary>
    /// Progress is capped at the task's count: 5 acts for a task of 3 show as 3.
    /// </summary>
    public List<StarChallengeDayTask> List => [.. rules.Tasks.Select(task => new StarChallengeDayTask(
        (int)task.Key, Math.Min(Done(task.Key), task.Value.Count), StatusOf(task.Key), task.Key, task.Value.Count, task.Value.Text,
        task.Value.Seconds, task.Value.Seconds))];

    public static void Count(Player player, PlayerAct act, int amount)
    {
        if (TypeOf(act) is not { } type || !StarRules.Of(player).Tasks.ContainsKey(type)) return;

        var tasks = new StarTasks(player);
        tasks.state.Done.Raise(type, amount);
        tasks.Keep();
    }

    /// <summary>Answers the seconds of the claimed task.</summary>
    public int Claim(int id, out int code)
    {
        var type = (ChallengeStarTaskType)id;
        // The id comes from the game and the cast takes any number, so the rules are asked first:
        // StatusOf would throw for a type that they lack.
        code = !rules.Tasks.ContainsKey(type) ? NetWorkErrorCode.INVALID_PARAM : StatusOf(type) switch
        {
            ChallengeStarTaskStatus.Claimable => NetWorkErrorCode.OK,
            ChallengeStarTaskStatus.Claimed => NetWorkErrorCode.STAR_TASK_CLAIMED,
            _ => NetWorkErrorCode.STAR_TASK_UNFINISHED,
        };
        if (code != NetWorkErrorCode.OK) return 0;

        // The mark makes a second claim on the same day end in STAR_TASK_CLAIMED.
        state.Claimed.Add(type);
        Keep();
        return rules.Tasks[type].Seconds;
    }

    private static ChallengeStarTaskType? TypeOf(PlayerAct act) => act switch
    {
        PlayerAct.SpendCoins => ChallengeStarTaskType.ConsumeCoin,
        PlayerAct.SpendDiamonds => ChallengeStarTaskType.ConsumeDiamond,
        PlayerAct.WatchVideo => ChallengeStarTaskType.LookAd,
        PlayerAct.FightInArena => ChallengeStarTaskType.Arena,
        PlayerAct.DrawGacha => ChallengeStarTaskType.Gacha,
        PlayerAct.DrawDailyGacha => ChallengeStarTaskType.DaliyGacha,
        _ => null,
    };

    /// <summary>
    /// Claimed is tested first, because the number done stays high enough after the claim.
    /// </summary>
    private ChallengeStarTaskStatus StatusOf(ChallengeStarTaskType type) =>
        state.Claimed.Contains(type) ? ChallengeStarTaskStatus.Claimed
        : Done(type) >= rules.Tasks[type].Count ? ChallengeStarTaskStatus.Claimable
        : ChallengeStarTaskStatus.Open;

    private int Done(ChallengeStarTaskType type) => state.Done.GetValueOrDefault(type);

    private void Keep() => player.Keep(Name, days);
}
