/*
 * Counts what players do towards the tasks of the pass, and pays each finished task once in
 * hearts. Count turns an act into task types and raises the matching counters; Done and StatusOf
 * compare these with the table, and Claim marks a task and answers its hearts, which the caller
 * must give. Progress is split between a season's state, a day's state and the totals of things
 * made, all within one stored note. Tasks may form chains by NextTaskId, of which IsShown reveals
 * one link at a time.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The tasks that pay hearts for the pet home's pass. They are kept by themselves, because the payments of its other requests count for
/// them.
/// </summary>
internal sealed class HomePassTasks
{
    private const string Name = "homePass/tasks";

    /// <summary>
    /// Done reads these types from the lasting totals in Made, by type; the other types are read
    /// from the counts of a season or day, by task.
    /// </summary>
    private static readonly PetHomeBattleTaskType[] makings =
    [
        PetHomeBattleTaskType.TotalMakeModelCount, PetHomeBattleTaskType.TotalMakeFlyCount,
        PetHomeBattleTaskType.TotalMakeHouseModelCount,
    ];

    private readonly Player player;
    private readonly HomePassTaskNote note;
    private readonly HomePassTaskState ofSeason;
    private readonly HomePassTaskState ofToday;

    public HomePassTasks(Player player, int season)
    {
        (this.player, note) = (player, player.Note<HomePassTaskNote>(Name));
        (ofSeason, ofToday) = (note.Seasons.Of(season), note.Days.Of(player.Today));
    }

    private List<IslandBPConfig_islandBPTaskData> Rows => player.Tables.Rows<IslandBPConfig_islandBPTaskData>();

    public static void Count(Player player, PlayerAct act, int amount, int subject)
    {
        var types = TypesOf(act);
        // Acts that no task asks for end here, before the note is loaded or stored.
        if (types.Length == 0) return;

        var season = Calendar.RoundOf(player, ActivityOpenStateType.PetHomeBattle);
        var tasks = new HomePassTasks(player, season.Number);
        // Things made count even while no season runs, unlike everything that Add records.
        // Intersect leaves just the making types of this act.
        foreach (var type in types.Intersect(makings)) tasks.note.Made.Raise(type, amount);
        if (season.IsRunning) tasks.Add(types, amount, subject);
        tasks.Keep();
    }

    /// <summary>Claims what was finished, and answers its hearts.</summary>
    public int ClaimAll()
    {
        // The search starts again after each claim, because a claim can reveal a successor. If
        // task 1 leads to task 2 and both are done, the first pass finds 1, the second finds 2. It
        // ends because a claimed task is no longer claimable.
        var hearts = 0;
        while (Rows.Find(IsClaimable) is { } task) hearts += Claim(task.Id, out _);
        return hearts;
    }

    public void Keep() => player.Keep(Name, note);

    /// <summary>The hearts of one purchase.</summary>
    public int HeartsToBuy => Rows.Find(IsPurchase)?.TaskReward ?? 0;

    /// <param name="price">Of the next hearts; null when none are left.</param>
    public List<HomeBattleTaskData> Describe(int? price) => [.. Rows.Where(IsShown).Select(task => IsPurchase(task)
        ? new HomeBattleTaskData
        {
            id = task.Id,
            num = price ?? 0,
            state = price is null ? PetHomeBattleTaskStatus.Received : PetHomeBattleTaskStatus.UnReceive,
        }
        : new HomeBattleTaskData { id = task.Id, num = Math.Min(Done(task), task.TaskNum), state = StatusOf(task) })];

    /// <summary>Answers the hearts of a finished task. A second time gives nothing.</summary>
    public int Claim(int id, out int code)
    {
        code = NetWorkErrorCode.INVALID_PARAM;
        // The purchase row is refused like an unknown id, as its hearts must be paid for in
        // diamonds.
        if (Rows.Find(row => row.Id == id && !IsPurchase(row)) is not { } task) return 0;

        var status = StatusOf(task);
        // A task already claimed answers OK with 0 hearts; only an unfinished one answers
        // NotReached.
        code = status == PetHomeBattleTaskStatus.UnReceive ? HomePassCode.NotReached : NetWorkErrorCode.OK;
        if (status != PetHomeBattleTaskStatus.CanReceive) return 0;

        // The mark is stored before the hearts are answered, so a further claim of this task in
        // the same season or day gives 0.
        StateOf(task).Claimed.Add(id);
        Keep();
        return task.TaskReward;
    }

    /// <summary>
    /// One act may serve several types: a gift to a pet counts for the daily gifts and also for the
    /// tasks about a specific pet.
    /// </summary>
    private static PetHomeBattleTaskType[] TypesOf(PlayerAct act) => act switch
    {
        PlayerAct.CollectHomeTokens => [PetHomeBattleTaskType.DailyReceiveToken],
        PlayerAct.GivePetGift => [PetHomeBattleTaskType.DailySendPetGift, PetHomeBattleTaskType.SendToSpecificPet],
        PlayerAct.UseUpPetGift => [PetHomeBattleTaskType.DailySendHatGift],
        PlayerAct.HelpPet => [PetHomeBattleTaskType.DailyHelpPet, PetHomeBattleTaskType.TotleHelpPetTimes],
        PlayerAct.MakeFurniture => [PetHomeBattleTaskType.TotalMakeModelCount],
        PlayerAct.MakeFlyingFurniture => [PetHomeBattleTaskType.TotalMakeFlyCount],
        PlayerAct.MakeHouseModel => [PetHomeBattleTaskType.TotalMakeHouseModelCount],
        PlayerAct.SpendCoins => [PetHomeBattleTaskType.TotalConsumeCion],
        PlayerAct.SpendDiamonds => [PetHomeBattleTaskType.TotalConsumeDiamond],
        PlayerAct.OpenHomeBox => [PetHomeBattleTaskType.OpenBoxTimes],
        PlayerAct.WinDecoration => [PetHomeBattleTaskType.GetDecorateCount],
        _ => [],
    };

    private static PetHomeBattleTaskType TypeOf(IslandBPConfig_islandBPTaskData task) => (PetHomeBattleTaskType)task.TaskType;

    private static bool IsPurchase(IslandBPConfig_islandBPTaskData task) => TypeOf(task) == PetHomeBattleTaskType.DiamondBuyToken;

    /// <summary>
    /// Counts and claims of a daily task both live in the day's state, so it starts from 0 and can
    /// be claimed again the next day.
    /// </summary>
    private HomePassTaskState StateOf(IslandBPConfig_islandBPTaskData task) => task.DayReset == 1 ? ofToday : ofSeason;

    private void Add(PetHomeBattleTaskType[] types, int amount, int subject)
    {
        // A TaskVar of 0 or less accepts any subject, while 7 accepts only subject 7. Tasks still
        // hidden in a chain are counted as well, so a successor may be finished by the time it is
        // shown.
        foreach (var task in Rows.Where(row => types.Contains(TypeOf(row)) && (row.TaskVar <= 0 || row.TaskVar == subject)))
            StateOf(task).Counts.Raise(task.Id, amount);
    }

    /// <summary>
    /// Can exceed TaskNum, and Describe caps it for display: 7 of 5 is shown as 5. Since Made
    /// outlasts seasons, a making task for 10 is claimable at once by a player who has made 12
    /// before.
    /// </summary>
    private int Done(IslandBPConfig_islandBPTaskData task) =>
        makings.Contains(TypeOf(task)) ? note.Made.GetValueOrDefault(TypeOf(task)) : StateOf(task).Counts.GetValueOrDefault(task.Id);

    private bool IsClaimed(IslandBPConfig_islandBPTaskData task) => StateOf(task).Claimed.Contains(task.Id);

    /// <summary>
    /// Claimed is tested first, because the count stays at or above the goal after the claim.
    /// </summary>
    private PetHomeBattleTaskStatus StatusOf(IslandBPConfig_islandBPTaskData task) =>
        IsClaimed(task) ? PetHomeBattleTaskStatus.Received
        : Done(task) >= task.TaskNum ? PetHomeBattleTaskStatus.CanReceive
        : PetHomeBattleTaskStatus.UnReceive;

    /// <summary>
    /// Requiring IsShown makes ClaimAll follow a chain in order: a finished successor waits until
    /// its predecessor is claimed.
    /// </summary>
    private bool IsClaimable(IslandBPConfig_islandBPTaskData task) =>
        !IsPurchase(task) && IsShown(task) && StatusOf(task) == PetHomeBattleTaskStatus.CanReceive;

    /// <summary>Of tasks that follow each other, only the present one is shown.</summary>
    private bool IsShown(IslandBPConfig_islandBPTaskData task) =>
        !(IsClaimed(task) && task.NextTaskId > 0)
        && Rows.TrueForAll(earlier => earlier.NextTaskId != task.Id || IsClaimed(earlier));
}
