using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's travel diary during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class TravelDiary
{
    public const int Id = 70;

    private const string Name = "travelDiary";
    private const int BuyTask = 601;

    private readonly Player player;
    private readonly DiaryDay today;
    private readonly RisingPrice price;
    private readonly List<TravelDiaryConfig_TraveDiaryConfigTaskData> tasks;

    public TravelDiary(Player player)
    {
        this.player = player;
        State = player.Note<DiaryState>(Name);
        today = State.Days.Of(player.Today);
        tasks = player.Tables.Rows<TravelDiaryConfig_TraveDiaryConfigTaskData>();
        var (miles, diamonds) = tasks.Find(row => row.TaskId == BuyTask) is { } row ? (row.TaskReward, row.TaskConditionNum) : (0, 0);
        MilesForSale = miles;
        price = new(player, $"{Name}/miles", diamonds, player.Rules.On<DiaryRules>("TravelDiary").MilesPriceStep);
    }

    public DiaryState State { get; }

    public int MilesForSale { get; }

    public int Price => price.Now;

    /// <summary>The present task of each chain.</summary>
    public List<TravelDiaryTaskMsgData> Tasks =>
        [.. Chains.Select(Current).OfType<TravelDiaryConfig_TraveDiaryConfigTaskData>().Select(Describe)];

    public bool IsFinished => Rewards.All(IsTaken);

    public bool HasSomethingToTake => Tasks.Exists(task => task.status == (int)TravelDiaryTaskStatu.CanReceive)
        || Rewards.Any(reward => reward.LevelExchageNum <= State.Miles && !IsTaken(reward));

    private TravelDiaryConfig_TraveDiaryConfigActivityItem? Row =>
        player.Tables.Rows<TravelDiaryConfig_TraveDiaryConfigActivityItem>().Find(row => row.Id == Id);

    private IEnumerable<int> Chains => StoreGoods.Numbers(Row?.InitTaskData, '_');

    /// <summary>A row that is missing is left out.</summary>
    private IEnumerable<TravelDiaryConfig_TraveDiaryConfigLevelExchange> Rewards => StoreGoods.Numbers(Row?.RelateDatas, '_')
        .Select(id => player.Tables.Rows<TravelDiaryConfig_TraveDiaryConfigLevelExchange>().Find(row => row.Id == id))
        .OfType<TravelDiaryConfig_TraveDiaryConfigLevelExchange>();

    public void Keep() => player.Keep(Name, State);

    public void Count(int type, int amount, int subject)
    {
        if (!State.IsOpen || !tasks.Exists(task => task.TaskType == type)) return;

        if (type == (int)PlayerAct.FinishModel && subject > 0)
        {
            if (today.BuiltToday.Contains(subject)) return;
            today.BuiltToday.Add(subject);
        }

        State.Done.Raise(type, amount);
        today.DoneToday.Raise(type, amount);
    }

    /// <summary>Pays the miles of a reached task, and lists what takes its place.</summary>
    public int Claim(int id, TraveDiaryRewardData reply)
    {
        if (tasks.Find(row => row.TaskId == id) is not { } task || Chains.All(chain => Current(chain) != task)
            || Describe(task).status != (int)TravelDiaryTaskStatu.CanReceive) return NetWorkErrorCode.TraveDiary_taskStatusError;

        (task.DayReset == 1 ? today.ClaimedToday : State.Claimed).Add(id);
        State.Miles += task.TaskReward;
        var next = Chains.Select(Current).First(current => current?.TaskType == task.TaskType)!;
        reply.traveVal = State.Miles;
        reply.addTravelDiaries.Add(Describe(next));
        if (next != task) reply.deleteTaskId = id;
        return NetWorkErrorCode.OK;
    }

    /// <summary>Adds miles that are paid for.</summary>
    public void AddBoughtMiles()
    {
        price.Raise();
        State.Miles += MilesForSale;
    }

    /// <summary>Gives a reward that the miles have reached, and lists the new totals of goods.</summary>
    public int Take(int id, List<CBagItem> totals)
    {
        if (Rewards.FirstOrDefault(row => row.Id == id) is not { } reward) return NetWorkErrorCode.TraveDiary_configNo_find;
        if (State.Miles < reward.LevelExchageNum) return NetWorkErrorCode.USER_MILEAGENUM_NOTENOUGH;
        if (State.Taken.Contains(id)) return NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED;

        State.Taken.Add(id);
        if (reward.ExchageGoodsType == 0) Unlocks.GrantLevel(player, reward.LevelID);
        else if (Character.Find(player, Row!.CharacterId) is { } character)
            totals.AddRange(StoreGoods.Add(player, [StoreGoods.Item(PiecesOf(character, reward), reward.ExchageGoodsNum)]));
        return NetWorkErrorCode.OK;
    }

    private static int PiecesOf(Character character, TravelDiaryConfig_TraveDiaryConfigLevelExchange reward) =>
        reward.ExchageGoodsType == 2 ? character.Row.CharShardSecond : character.Row.CharShard;

    private bool IsTaken(TravelDiaryConfig_TraveDiaryConfigLevelExchange reward) => State.Taken.Contains(reward.Id)
        || (reward.ExchageGoodsType == 0 && Unlocks.HasAll(player, [reward.LevelID]));

    /// <summary>The first task of a chain that is not claimed, else its last one.</summary>
    private TravelDiaryConfig_TraveDiaryConfigTaskData? Current(int first)
    {
        var task = tasks.Find(row => row.TaskId == first);
        while (task is not null && State.Claimed.Contains(task.TaskId) && tasks.Find(row => row.TaskId == task.NextTaskId) is { } next)
            task = next;
        return task;
    }

    private TravelDiaryTaskMsgData Describe(TravelDiaryConfig_TraveDiaryConfigTaskData task)
    {
        var done = (task.DayReset == 1 ? today.DoneToday : State.Done).GetValueOrDefault(task.TaskType);
        var status = task.TaskId == BuyTask ? TravelDiaryTaskStatu.UnReceive
            : State.Claimed.Contains(task.TaskId) || today.ClaimedToday.Contains(task.TaskId) ? TravelDiaryTaskStatu.Completed
            : done >= task.TaskConditionNum ? TravelDiaryTaskStatu.CanReceive
            : TravelDiaryTaskStatu.UnReceive;
        return new(task.TaskId, (int)status, Math.Min(done, task.TaskConditionNum), task.TaskConditionNum, 0);
    }
}
