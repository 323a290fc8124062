using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// A chain of stairs with three levels each. The player enters levels with keys, which come back every day, and wins a kit. All progress
/// lives in the player's save and outlasts the rounds. The README beside this file tells how the activities differ.
/// </summary>
public abstract partial class StairActivity : CalendarActivity, IStagedActivity, IMailReceiver
{
    private readonly StairRules rules;
    private readonly StoredInt visits;

    private protected StairActivity(StairRules rules)
    {
        this.rules = rules;
        visits = Number("ParticiateCount");
        finishedStair = Number("FinishedStairIndexKey", -1);
        currentStair = Number("CurrentUpStairIndexKey", -1);
        stairsGivenUp = Number("QuitStairCountDataKey");
        keys = Number("CurrentUpStairKeyDataKey");
        keysBoughtToday = Number("DailyTicketBuyCountKey");
        lastRefill = new(KeyOf("LastRefreshTicketDateKey"));
        revivals = Number("WatchVideoResurrectionCountKey", store: KeyStore.Account);
        tipVideos = Number("WatchVideoTipsCountKey", store: KeyStore.Account);
    }

    public override OverallActivityType Kind => rules.Kind;

    public override ActivityOpenStateType OpenStateType => rules.OpenState;

    public override int ActivityId => rules.Id;

    public DailyTaskActivityType DailyActivity => rules.DailyActivity;

    internal StairTables Tables => rules.Tables;

    protected override FunctionIdType? Function => rules.Function;

    protected override bool RemindsOfEnd => false;

    /// <summary>The activity runs, and the player has something left to win.</summary>
    private protected bool IsUnderWay => IsActivated() && !IsFinished();

    /// <summary>True on the first day of a player who has not taken part yet, where the activity waits for the second.</summary>
    private protected bool IsBeforeSecondDay => rules.StartsOnSecondDay && IsFirstParticipation() && Player.GetDay() < 2;

    private protected StairActivityRow? Row => field ??= Tables.Activities().Find(row => row.Id == rules.Id);

    private protected static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void InitDataInfo() => TimeManager.OnMinutesChange.Add(FreshTicketByDate);

    /// <summary>Takes over the save that has just been loaded.</summary>
    public void ResetDataFromServer()
    {
        foreach (var stair in StairDatas) stair.KeepFormerWins();
        RepairProgress();
        FreshTicketByDate();
    }

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) => FreshTicketByDate();

    public override bool IsActivated(Kit kit = Kit.None) => base.IsActivated(kit) && StairDatas.Count > 0
        && !IsBeforeSecondDay;

    public override bool IsFinished() => StairDatas.Count > 0 && HadFinishStairIndex() == StairDatas.Count - 1;

    /// <summary>The kit of its table; 0 when it has none.</summary>
    public override int GetLevelKitId() => Row?.KitId ?? 0;

    public override int GetActivityThemeId() => KitThemes.Of(GetLevelKitId());

    /// <summary>The text of its kit's name.</summary>
    public int GetLevelKitNameId() => Row?.NameId ?? -1;

    /// <summary>The music of its levels; the first track when the table names none.</summary>
    public int GetLevelMusicId() => Row?.MusicId is { } music && music >= 1 && music <= Player.Music_Map.Count ? music : 1;

    /// <summary>True until <see cref="RecordParticipation"/> has been called.</summary>
    public virtual bool IsFirstParticipation() => visits.Value == 0;

    public void RecordParticipation() => visits.Value++;

    public override bool IsShowRedPoint() => IsUnderWay && GetHadKeyCount() >= GetConsumeTicketCount();

    public override bool IsPrizeWaiting => false;

    public bool IsContainsKitId(Kit kit) => Tables.Activities().Exists(row => row.KitId == (int)kit);

    public override bool IsShowRankList(Kit kit) => Tables.Activities().Find(row => row.KitId == (int)kit) is { HasRankList: true };

    /// <summary>The stored key of an edition, usually the present one.</summary>
    internal string KeyOf(string name, int? edition = null) =>
        $"{rules.OddKeys.GetValueOrDefault(name, rules.StoredKeys + name)}_{edition ?? rules.Id}";

    private protected StoredInt Number(string name, int fallback = 0, KeyStore store = KeyStore.Synced) =>
        new(KeyOf(name), store, fallback);

    private protected StoredBool Flag(string name, bool fallback) => new(KeyOf(name), fallback: fallback);

    /// <summary>What the top brings besides the kit. Runs again when the finish is repaired.</summary>
    private protected virtual void OnKitGiven()
    {
    }

    /// <summary>Gives the whole kit at the moment at which the player finishes the activity.</summary>
    private protected void GiveKitWhenFinished()
    {
        if (!IsFinished()) return;
        Player.SyncActivityKitData((Kit)GetLevelKitId());
        OnKitGiven();
        if (DailyActivity != DailyTaskActivityType.None) DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteActivity, DailyActivity);
        App.Current.Get<Settings>().SaveAgainstKill();
    }
}
