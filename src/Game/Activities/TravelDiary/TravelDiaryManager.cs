using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>
/// The travel diary: tasks pay miles, which are never spent, and miles open the models and pieces along its track. Each reply of the server
/// is adopted before a screen gets it.
/// </summary>
public sealed partial class TravelDiaryManager : CalendarActivity<TravelDiaryManager>, IKitSeller
{
    internal const string AnnouncedKey = "TravelDiaryIsShowPopPanelTimeKey";

    /// <summary>The task that stands for buying miles.</summary>
    internal const int BuyTravelTaskId = 601;

    private readonly AccountLocal<TraveDiaryConfigData?> data = new();
    private readonly DiaryNotices notices = new();

    /// <summary>Raised when a reply has replaced or changed the diary.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.TravelDiary;

    public override OverallActivityType Kind => OverallActivityType.TravelDiary;

    /// <summary>Null before the first reply.</summary>
    public TraveDiaryConfigData? Data => data.Value;

    public int Miles => Math.Max(Data?.traveVal ?? 0, 0);

    /// <summary>Rewards whose row is missing are left out.</summary>
    public List<TravelDiaryModelData> Rewards =>
    [
        .. GuideCondition.Numbers(Config?.RelateDatas)
            .Select(id => LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigLevelExchange.GetBeanById(id))
            .OfType<TravelDiaryConfig_TraveDiaryConfigLevelExchange>().Select(row => new TravelDiaryModelData(row)),
    ];

    /// <summary>More miles would open nothing.</summary>
    public bool HasAllMiles => Rewards.TrueForAll(reward => Miles >= reward.LevelExchangeNum);

    public CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById(GetCharacterID());

    protected override FunctionIdType? Function => FunctionIdType.TravelDiary;

    private static TravelDiaryConfig_TraveDiaryConfigActivityItem? Config =>
        LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigActivityItem.GetBeanById(
            OpenStateRequest.DefaultIdOf(ActivityOpenStateType.TravelDiary));

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void InitDataInfo() => AnnounceDaily(GameState.TravelDiaryPublicPanel, AnnouncedKey);

    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit ? kit : Config?.KitId ?? 0;

    /// <summary>True once everything along the track is taken. Before the diary has come, its open state tells.</summary>
    public override bool IsFinished() =>
        base.IsFinished() || (Rewards is { Count: > 0 } rewards && rewards.TrueForAll(reward => reward.IsReceived));

    public override bool IsShowRedPoint() => base.IsShowRedPoint() && !IsFinished();

    public override bool HasKit(Kit kit) => kit != Kit.None
        && LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigActivityItem.GetAllBeans().Exists(row => row.KitId == (int)kit);

    public int GetCharacterID() => Config?.CharacterId ?? 0;

    public bool IsShowGiftInIcon() => Config is { ProductEnumId: > 0 };

    public string GetCurrentProductId() => Config is { } row ? ProductOf(row) : "";

    public TravelDiaryModelData? GetModelDataByPuzzleName(PuzzleName level) =>
        Rewards.Find(reward => !reward.IsPieces && reward.Level == level);

    /// <summary>My world asks for the red points apart.</summary>
    public void UpdateRedPoint(int red) => GetActivityOpenStateData()?.redPoint = red;

    /// <summary>Asks for the diary in the background; a newcomer's diary begins with it.</summary>
    public void Refresh()
    {
        if (IsActivated()) Query(_ => { }, SendOptions.Silent);
    }

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (GuideCondition.Numbers(Config?.RelateDatas).Count != Rewards.Count)
            Log.Error("The travel diary leaves out a reward whose row is missing.");
        if (Data is null) Refresh();
    }

    public void Query(Action<NetReply<TraveDiaryConfigData>> onReply, SendOptions options) =>
        NetWorkManager.Instance.Send<TraveDiaryConfigData>(
            NetMessageId.TRAVEL_GLOBAL_CONFIG, new TravelDiaryConfigReqData(ActivityId), reply =>
        {
            if (reply.IsOk)
            {
                data.Value = reply.Data;
                UnlockTaken();
                notices.Announce(reply.Data.travelDiaries);
                NoteChange();
            }

            onReply(reply);
        }, options);

    public void Claim(int task, Action<NetReply<TraveDiaryRewardData>> onReply) => this.Ask<TraveDiaryRewardData>(
        NetMessageId.TRAVEL_GET_TASK_REWARD, new TraveDiaryReqGetReward(task, ActivityId), reply =>
        {
            if (reply.IsOk)
            {
                // What is reached already shows in its row.
                reply.Data.addTravelDiaries.ForEach(DiaryNotices.MarkShown);
                Adopt(reply.Data.addTravelDiaries, reply.Data.deleteTaskId);
                Adopt(reply.Data.traveVal);
                DiaryReports.TaskClaimed(DiaryTask.Find(task));
            }

            onReply(reply);
        });

    public void BuyMiles(Action<NetReply<TraveDiaryBuyTravelData>> onReply) => this.Ask<TraveDiaryBuyTravelData>(
        NetMessageId.TRAVEL_BUY_TRAVEL, new TraveDiaryReqBuyTravel(BuyTravelTaskId, ActivityId), reply =>
        {
            if (reply.IsOk)
            {
                DiaryReports.MilesBought(Data?.tavelInitVal ?? 0, Data?.costDiamondNum ?? 0);
                Data?.costDiamondNum = reply.Data.costDiamondNum;
                DrawGoods.Adopt(GoodsType.Diamond, reply.Data.diamond, DiaryReports.DiamondScene);
                Adopt(reply.Data.traveVal);

                // The spent diamonds count for a task.
                Refresh();
            }

            onReply(reply);
        });

    /// <summary>Takes a reward that the miles have reached.</summary>
    public void Exchange(TravelDiaryModelData reward, Action<NetReply<TravelExchangeRewardData>> onReply)
    {
        var request = new TraveDiaryReqExchangeReward(ActivityId, reward.Id, [.. Data?.travelRewardedSet ?? []]);
        this.Ask<TravelExchangeRewardData>(NetMessageId.TRAVEL_EXCHANGE_REWARD, request, reply =>
        {
            if (reply.IsOk || reply.Code == NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED)
            {
                if (Data?.travelRewardedSet is { } taken && !taken.Contains(reward.Id)) taken.Add(reward.Id);
                UnlockTaken();
                if (!reward.IsPieces) DiaryReports.ModelTaken(reward);
                NoteChange();
            }

            onReply(reply);
        });
    }

    /// <summary>
    /// Reports a ride up the fortune tower, once more if no answer comes; the server hears of everything else by itself.
    /// </summary>
    public void ReportFortuneRide()
    {
        if (!IsActivated() || IsFinished()) return;

        var isRepeated = false;
        var report = new TraveDiaryReqEventData(1, (int)TravelDiaryTaskType.PerDayJoinFortune, 0, ActivityId);
        NetWorkManager.Instance.Send<TraveFinishEventData>(NetMessageId.TRAVEL_SEND_TASK_DATA, report, reply =>
        {
            if (reply.IsOk) HandleTaskSystemReportDataSuccess(reply.Data);
            if (reply.IsOk || reply.IsRefused || isRepeated) return;

            isRepeated = true;
            reply.SendAgain();
        }, SendOptions.Silent);
    }

    /// <summary>The task system's report counts for the diary, too.</summary>
    public void HandleTaskSystemReportDataSuccess(TraveFinishEventData changes)
    {
        if (Data is null || changes.travelDiaries.Count == 0) return;

        Adopt(changes.travelDiaries);
        notices.Announce(changes.travelDiaries);
        NoteChange();
    }

    /// <summary>Tells of tasks that were reached during a level.</summary>
    public void ShowWaitingNotices() => notices.Announce(Data?.travelDiaries ?? []);

    /// <summary>Opens all models of the kit that a product sells, also of an earlier diary.</summary>
    public void BuyGiftSuccess(string productId)
    {
        var rows = LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigActivityItem.GetAllBeans();
        if (rows.Find(row => row.ProductEnumId > 0 && ProductOf(row) == productId) is not { } sold) return;

        Unlock(Player.LevelsOf((Kit)sold.KitId));
        NoteChange();
    }

    private static string ProductOf(TravelDiaryConfig_TraveDiaryConfigActivityItem row) =>
        PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)row.ProductEnumId);

    private static void Unlock(IEnumerable<PuzzleName> levels)
    {
        var won = levels.Where(level => !Player.GetIsUnlocked(level)).ToList();
        won.ForEach(level => Player.SetUnlockState(level, true));
        if (won.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(won.ConvertAll(level => (int)level));
    }

    /// <summary>The server has given these models, also when the reply was lost.</summary>
    private void UnlockTaken() => Unlock(
        Rewards.Where(reward => !reward.IsPieces && Data!.travelRewardedSet.Contains(reward.Id)).Select(reward => reward.Level));

    private void Adopt(List<TravelDiaryTaskMsgData> tasks, int removed = 0)
    {
        if (Data?.travelDiaries is not { } held) return;

        foreach (var task in tasks)
        {
            // A new task takes the place of the one before it.
            var place = held.FindIndex(each => each.taskId == task.taskId || each.taskId == removed);
            if (place >= 0) held[place] = task;
            else held.Add(task);
        }
    }

    private void Adopt(int miles)
    {
        if (miles >= 0) Data?.traveVal = miles;
        NoteChange();
    }

    private void NoteChange()
    {
        var canClaim = Data?.travelDiaries.Exists(task => task.status == (int)TravelDiaryTaskStatu.CanReceive) == true;
        UpdateRedPoint(canClaim || Rewards.Exists(reward => reward.CanExchange) ? 1 : 0);
        Changed.Raise();
    }
}
