/*
 * Keeps the state that one tie-in has per player: its switch, its end date and its daily counters.
 * InitDataInfo subscribes to the minute event, and FreshTicketByDate uses it to reset the counters
 * once the date has moved on. Subclasses read and write the counters through Get and Set, which
 * put the tie-in's prefix before each key.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A tie-in with a physical model that an outside shop sells. Both are switched off; a debug option shows them.</summary>
/// <param name="keyPrefix">Stands before each of its stored keys.</param>
public abstract class TieInManager(int activityId, string keyPrefix) : OverAllActivityBase
{
    protected const string EnteredKey = "isEnterModelPanelKey";
    protected const string FirstPopKey = "firstPopCountShowKey";
    protected const string PopCountKey = "entityModePopCountKey";
    protected const string FirstDailyPopKey = "perDayfirstPopShowKey";
    protected const string SecondDailyPopKey = "perDaySecondPopShowKey";

    private const string ResetDateKey = "LastRefreshCountDateKey";

    private bool isListening;

    public bool IsSwitchedOn { get; internal set; }

    /// <summary>
    /// Zero when the table has no row for the activity or its end date can't be parsed; negative
    /// once the end has passed.
    /// </summary>
    public TimeSpan LeftTime =>
        DateTime.TryParse(Row?.EndDate, CultureInfo.InvariantCulture, out var end) ? end - TimeManager.Now : default;

    protected static UserDataManager Stored => UserDataManager.Instance;

    private EntityModelConfig_ActivityData? Row => LocalModelManager.Instance.EntityModelConfig_ActivityData.GetBeanById(activityId);

    public abstract PuzzleName GetEntityModelPuzzleName();

    public override void InitDataInfo()
    {
        // The flag keeps a repeated call from subscribing twice. The direct call below applies a
        // due reset without waiting for the next minute.
        if (!isListening) TimeManager.OnMinutesChanage += FreshTicketByDate;
        isListening = true;
        FreshTicketByDate(TimeManager.Now);
    }

    public override bool IsOverAllActived() => IsSwitchedOn;

    public override bool IsShowRedPoint() => Get(EnteredKey) != 1;

    public override bool IsPlayOnlyVipEffect() => IsVip;

    public override bool IsEntityModel() => true;

    /// <summary>The configured shop links are not used.</summary>
    public string GetEntityModelUrl() => "";

    public string GetSourcePrice() => "¥160";

    public string GetOffPrice() => "¥140";

    /// <summary>
    /// From one full day on it shows days and hours, below that hours and minutes: 1 day 5 h gives
    /// 1 and 5, 23 h 40 min gives 23 and 40.
    /// </summary>
    public string GetLeftTimeStr() => LeftTime is { Days: > 0 } left
        ? Texts.Get(TextId.TieInDaysLeft, left.Days, left.Hours)
        : Texts.Get(TextId.TieInHoursLeft, LeftTime.Hours, Math.Max(LeftTime.Minutes, 0));

    /// <summary>Ends today's red point.</summary>
    public void SetIsEnterModelInfoKey() => Set(EnteredKey, 1);

    /// <summary>Resets the daily counters on a later day.</summary>
    public void FreshTicketByDate(DateTime date)
    {
        // With no stored date the comparison with null is false, so the first run resets too.
        if (Stored.GetDataTime(FormatKey(ResetDateKey), null, true)?.Date >= date.Date) return;

        Stored.SetDataTime(FormatKey(ResetDateKey), date, true);
        // The pop-up count starts over only if the first-pop flag is 1. The flag itself outlasts
        // the reset.
        if (Get(FirstPopKey) == 1) Set(PopCountKey, 0);
        foreach (var key in (string[])[EnteredKey, FirstDailyPopKey, SecondDailyPopKey]) Set(key, 0);
    }

    protected string FormatKey(string key) => keyPrefix + key;

    protected int Get(string key) => Stored.GetInt(FormatKey(key), 0, true);

    protected void Set(string key, int value) => Stored.SetInt(FormatKey(key), value, true);
}
