/*
 * Deals a player's festival tasks, reports their status and pays their rewards. Deal stores only
 * row ids, putting unfinished tasks first because false sorts before true; finished ones fill up
 * the number if needed. All joins these ids with the table and judges each row through StatusOf
 * and IsDone, and NoteKits, Claim and HasClaimable build on All. Deal must therefore have run
 * before the others have any tasks to work on.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The festival's tasks with characters and kits, judged by what the server knows of the player.</summary>
internal sealed class FestivalTasks(Festival festival)
{
    private readonly Player player = festival.Player;

    public bool HasClaimable => All().Exists(task => task.status == FestivalTaskStatus.CanExchange);

    /// <summary>Chooses the tasks of a new festival: first those that the player has still to do.</summary>
    public void Deal() => festival.State.Tasks =
    [
        .. festival.Rows<SpringEvent_TaskList>(festival.Config?.Task_list_id, row => row.Id)
            .OrderBy(IsDone).Take(festival.Rules.TasksPerRound).Select(row => row.Id),
    ];

    /// <summary>
    /// The result follows the table's order, not the order of dealing, and a stored id without a
    /// row drops out.
    /// </summary>
    public List<SpringCollectTaskData> All() =>
    [
        .. player.Tables.Rows<SpringEvent_TaskList>().Where(row => festival.State.Tasks.Contains(row.Id)).Select(row =>
            new SpringCollectTaskData(
                row.Id, (FestivalCollectTaskType)row.TaskType, row.TaskConditionVar, StatusOf(row), row.TaskLanguageId,
                [.. StoreGoods.Numbers(row.RewardItem, '_').Zip(StoreGoods.Numbers(row.RewardNum, '_'), StoreGoods.Item)])),
    ];

    /// <summary>Levels are unlocked on the device, so its report is trusted.</summary>
    public int NoteKits(List<int> kits)
    {
        // Replaces the earlier report and keeps only numbers that occur in the conditions of the
        // dealt tasks: if these mention 3 but not 9, a report of 3 and 9 stores just 3.
        festival.State.OpenedKits = [.. All().SelectMany(task => StoreGoods.Numbers(task.taskConditionVar, '_')).Intersect(kits)];
        return NetWorkErrorCode.OK;
    }

    public int Claim(int id)
    {
        var task = All().Find(task => task.taskId == id);
        // The pattern also fails on null, so an id that was not dealt gets the same answer as a
        // task that is unfinished or already claimed.
        if (task is not { status: FestivalTaskStatus.CanExchange }) return FestivalCode.NothingToClaim;

        festival.State.ClaimedTasks.Add(id);
        task.rewardItem.ForEach(item => festival.GiveGoods(item.itemId, item.itemNum));
        return NetWorkErrorCode.OK;
    }

    private FestivalTaskStatus StatusOf(SpringEvent_TaskList row) =>
        festival.State.ClaimedTasks.Contains(row.Id) ? FestivalTaskStatus.Exchanged
        : IsDone(row) ? FestivalTaskStatus.CanExchange
        : FestivalTaskStatus.UnExchange;

    private bool IsDone(SpringEvent_TaskList row)
    {
        // The first number is the kit for UnlockKit and the character for the other types, so a
        // condition needs at least one number.
        var condition = StoreGoods.Numbers(row.TaskConditionVar, '_');
        if ((FestivalCollectTaskType)row.TaskType == FestivalCollectTaskType.UnlockKit) return IsUnlocked(condition[0]);
        if (Character.Find(player, condition[0]) is not { IsOwned: true, State: var character }) return false;

        // For RoleUpLevel, "5_30" asks for character 5 at level 30. For RoleUpStar, "5_2_30" asks
        // for two full stars, that is 2 * StepsPerStar steps, and level 30. A condition with
        // another count of numbers is never done for these two.
        return ((FestivalCollectTaskType)row.TaskType, condition) switch
        {
            (FestivalCollectTaskType.GetNormalRole, _) => character.Forms.Contains(0),
            (FestivalCollectTaskType.GetHeteroRole, _) => character.Forms.Contains(1),
            (FestivalCollectTaskType.RoleUpLevel, [_, var level]) => character.Level >= level,
            (FestivalCollectTaskType.RoleUpStar, [_, var star, var level]) =>
                character.StarStep >= star * CharacterState.StepsPerStar && character.Level >= level,
            _ => false,
        };
    }

    /// <summary>
    /// A kit counts as unlocked when the device reported it, or else when the server's own unlocks
    /// cover all its levels.
    /// </summary>
    private bool IsUnlocked(int kit)
    {
        if (festival.State.OpenedKits.Contains(kit)) return true;

        var levels = StoreGoods.Numbers(player.Tables.Rows<LevelKit_LevelKit>().Find(row => row.Id == kit)?.LevelArray, '_');
        var unlocked = Unlocks.Of(player).Levels.Select(level => level.id).ToHashSet();
        return levels.TrueForAll(unlocked.Contains);
    }
}
