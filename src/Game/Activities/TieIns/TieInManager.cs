using System.Globalization;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>A tie-in with a physical model that an outside shop sells. Both are switched off; a debug option shows them.</summary>
/// <param name="keyPrefix">The prefix of its stored keys.</param>
public abstract class TieInManager(int activityId, string keyPrefix) : OverAllActivityBase
{
    protected const string EnteredKey = "isEnterModelPanelKey";
    protected const string FirstPopKey = "firstPopCountShowKey";
    protected const string PopCountKey = "entityModePopCountKey";
    protected const string FirstDailyPopKey = "perDayfirstPopShowKey";
    protected const string SecondDailyPopKey = "perDaySecondPopShowKey";

    private const string ResetDateKey = "LastRefreshCountDateKey";
    private const int DaysInSight = 365;

    private EntityModelData? model;
    private bool isListening;

    public bool IsSwitchedOn { get; internal set; }

    /// <summary>Its entrance and the buttons to join, replay and redeem stay hidden even while it runs, unless this is set.</summary>
    public bool ShowsHiddenButtons { get; internal set; }

    public DateTime EndDate { get; internal set; } = TimeManager.Now;

    public TimeSpan LeftTime => new Deadline(EndDate).Left;

    protected static UserDataManager Stored => UserDataManager.Instance;

    public abstract PuzzleName GetEntityModelPuzzleName();

    public override void InitDataInfo()
    {
        ReadConfig();
        if (!isListening) TimeManager.OnMinutesChange.Add(FreshTicketByDate);
        isListening = true;
        FreshTicketByDate(TimeManager.Now);
    }

    public override bool IsOverAllActivated() => IsSwitchedOn;

    public override bool IsShowRedPoint() => Get(EnteredKey) != 1;

    public override bool IsPrizeWaiting => false;

    public override bool IsEntityModel() => true;

    /// <summary>The remote switch of the line.</summary>
    public virtual bool IsEntityModelOpened() => false;

    /// <summary>Null unless the line sells the model of that level.</summary>
    public EntityModelData? GetEntityModelData(PuzzleName level) => model?.NameId == (int)level ? model : null;

    public void OpenShop()
    {
        TieInReports.Shop(Kind);
        PellixNativeUtil.Instance?.OpenTaobao(GetEntityModelUrl());
    }

    /// <summary>The configured shop links are not used.</summary>
    public string GetEntityModelUrl() => "";

    public string GetSourcePrice() => "¥160";

    public string GetOffPrice() => "¥140";

    /// <summary>False for an offer without an end, which the table dates decades ahead.</summary>
    public bool HasEndInSight => LeftTime.Days <= DaysInSight;

    public string GetLeftTimeStr() => LeftTime is { Days: > 0 } left
        ? Texts.Get(TextId.TieInDaysLeft, left.Days, left.Hours)
        : Texts.Get(TextId.TieInHoursLeft, LeftTime.Hours, LeftTime.Minutes);

    /// <summary>Ends today's red point.</summary>
    public void SetIsEnterModelInfoKey() => Set(EnteredKey, 1);

    /// <summary>Resets the daily counters on a later day.</summary>
    public void FreshTicketByDate(DateTime date)
    {
        var reset = new StoredDate(FormatKey(ResetDateKey), KeyStore.Account);
        if (reset.Last(date)?.Date >= date.Date) return;

        reset.Set(date);
        if (Get(FirstPopKey) == 1) Set(PopCountKey, 0);
        foreach (var key in (string[])[EnteredKey, FirstDailyPopKey, SecondDailyPopKey]) Set(key, 0);
    }

    protected string FormatKey(string key) => keyPrefix + key;

    protected int Get(string key) => Stored.GetInt(FormatKey(key), 0, KeyStore.Account);

    protected void Set(string key, int value) => Stored.SetInt(FormatKey(key), value, KeyStore.Account);

    private void ReadConfig()
    {
        var tables = LocalModelManager.Instance;
        if (tables.EntityModelConfig_ActivityData.GetBeanById(activityId) is not { } row) return;
        if (DateTime.TryParse(row.EndDate, CultureInfo.InvariantCulture, out var end)) EndDate = end;
        if (!int.TryParse(row.RelateDatas, CultureInfo.InvariantCulture, out var id)) return;
        if (tables.EntityModelConfig_ModelDatas.GetBeanById(id) is { } data)
            model = new(data.Id, data.Dec ?? "", data.NameId, data.TbUrl ?? "", data.JdUrl ?? "");
    }
}
