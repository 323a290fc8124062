using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The tasks that pay hearts for the pet home's pass. They are kept by themselves, because the payments of its other requests count for
/// them.
/// </summary>
internal sealed class HomePassTasks
{
    public const string Name = "homePass/tasks";

    private static readonly PetHomeBattleTaskType[] makings =
    [
        PetHomeBattleTaskType.TotalMakeModelCount, PetHomeBattleTaskType.TotalMakeFlyCount,
        PetHomeBattleTaskType.TotalMakeHouseModelCount,
    ];

    private readonly Player player;
    private readonly HomePassTaskState state;
    private readonly bool isRunning;

    public HomePassTasks(Player player)
        : this(player, Calendar.RoundOf(player, ActivityOpenStateType.PetHomeBattle))
    {
    }

    private HomePassTasks(Player player, Round season)
    {
        (this.player, state) = (player, player.Note<HomePassTaskState>(Name));
        isRunning = season.IsRunning;
        if (isRunning && !season.Period.Holds(state.Season))
        {
            state.Season = season.Number;
            Rows.ForEach(Forget);
        }

        var today = DailyAllowance.Today(player);
        if (today.Holds(state.Day)) return;

        state.Day = today.Number;
        foreach (var task in Rows.Where(row => row.DayReset == 1)) Forget(task);
    }

    private List<IslandBPConfig_islandBPTaskData> Rows => player.Tables.Rows<IslandBPConfig_islandBPTaskData>();

    public static void Count(Player player, PlayerAct act, int amount, int subject)
    {
        var types = TypesOf(act);
        if (types.Length == 0) return;

        var tasks = new HomePassTasks(player);
        foreach (var type in types.Intersect(makings)) tasks.state.Made.Raise(type, amount);
        if (tasks.isRunning) tasks.Add(types, amount, subject);
        tasks.Keep();
    }

    /// <summary>Those of a season that has ended.</summary>
    public static HomePassTasks Of(Player player, int season) =>
        new(player, Calendar.Find(player, ActivityOpenStateType.PetHomeBattle, season));

    /// <summary>Claims what was finished in a season, and answers its hearts.</summary>
    public int ClaimAll(int season)
    {
        if (state.Season != season) return 0;

        var hearts = 0;
        while (Rows.Find(IsClaimable) is { } task) hearts += Claim(task.Id, out _);
        return hearts;
    }

    public void Keep() => player.Keep(Name, state);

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
        if (Rows.Find(row => row.Id == id && !IsPurchase(row)) is not { } task) return 0;

        var status = StatusOf(task);
        code = status == PetHomeBattleTaskStatus.UnReceive ? HomePassCode.NotReached : NetWorkErrorCode.OK;
        if (status != PetHomeBattleTaskStatus.CanReceive) return 0;

        state.Claimed.Add(id);
        Keep();
        return task.TaskReward;
    }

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

    private void Forget(IslandBPConfig_islandBPTaskData task)
    {
        state.Counts.Remove(task.Id);
        state.Claimed.Remove(task.Id);
    }

    private void Add(PetHomeBattleTaskType[] types, int amount, int subject)
    {
        foreach (var task in Rows.Where(row => types.Contains(TypeOf(row)) && (row.TaskVar <= 0 || row.TaskVar == subject)))
            state.Counts.Raise(task.Id, amount);
    }

    private int Done(IslandBPConfig_islandBPTaskData task) =>
        makings.Contains(TypeOf(task)) ? state.Made.GetValueOrDefault(TypeOf(task)) : state.Counts.GetValueOrDefault(task.Id);

    private PetHomeBattleTaskStatus StatusOf(IslandBPConfig_islandBPTaskData task) =>
        state.Claimed.Contains(task.Id) ? PetHomeBattleTaskStatus.Received
        : Done(task) >= task.TaskNum ? PetHomeBattleTaskStatus.CanReceive
        : PetHomeBattleTaskStatus.UnReceive;

    private bool IsClaimable(IslandBPConfig_islandBPTaskData task) =>
        !IsPurchase(task) && IsShown(task) && StatusOf(task) == PetHomeBattleTaskStatus.CanReceive;

    /// <summary>Of tasks that follow each other, only the present one is shown.</summary>
    private bool IsShown(IslandBPConfig_islandBPTaskData task) =>
        !(state.Claimed.Contains(task.Id) && task.NextTaskId > 0)
        && Rows.TrueForAll(earlier => earlier.NextTaskId != task.Id || state.Claimed.Contains(earlier.Id));
}
