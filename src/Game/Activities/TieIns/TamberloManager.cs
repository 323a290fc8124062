/*
 * Decides when the second tie-in shows its pop-up and its red dots. InitDataInfo offers
 * TryShowPopUp to the pop-up manager; that method shows the first pop-up or passes the day's count
 * of finished levels to ShowDailyPopUp, and both go through ShowOnce, which keeps the stored marks
 * and the total. Once the level is unlocked, the pop-ups stop and the red dot moves from the tab
 * to the level.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>The second tie-in, whose level a redeem code unlocks.</summary>
public sealed partial class TamberloManager() : TieInManager(2, "Tamberlo_")
{
    private const int FirstPopCount = 4;
    private const int PerDayPopFirstCount = 3;
    private const int PerDayPopSecondCount = 8;
    private const int PerDayMaxPopCount = 2;
    private const string FirstPopFinishesKey = "firstPopCountShowCountKey";
    private const string EnteredLevelKey = "IsEnterPuzzleKey";

    private static readonly AppLocal<TamberloManager> instance = new(() => new());

    /// <summary>Raised when the level has been redeemed.</summary>
    public Signal RedPointChanged { get; } = new();

    public static TamberloManager Instance => instance.Value;

    public override OverallActivityType Kind => OverallActivityType.Tamberlo;

    private static bool IsPlayable => PlayerDataManager.Instance.GetIsUnlocked(PuzzleName.Tamberlo);

    private static int FinishedToday => AttributionKeys.FinishesToday.Value;

    private DailyFlag FirstPopDay => new(FormatKey("firstPopCountShowTimeKey"));

    public override PuzzleName GetEntityModelPuzzleName() => PuzzleName.Tamberlo;

    public override void InitDataInfo()
    {
        base.InitDataInfo();
        PopupWindowManager.Instance.Offer(GameState.TamberloPopPanel, TryShowPopUp, true);
    }

    public override bool IsShowRedPoint() => !IsPlayable && base.IsShowRedPoint();

    public override bool IsEntityModelOpened() => CloudMgr.Instance.GetBoolValue(CloudDataKey.IsTamberloActOpenCN, true);

    /// <summary>The remote switch that lists its level.</summary>
    public bool IsShowPuzzle() => CloudMgr.Instance.GetBoolValue(CloudDataKey.IsTamberloPuzzleOpenCN, true);

    /// <summary>
    /// The dot needs an unlocked level that was not entered yet; EnterTamberloPuzzle stores the
    /// entry and so removes it.
    /// </summary>
    public bool IsShowPuzzleRedDot() =>
        IsOverAllActivated() && IsPlayable && !Stored.GetBoolean(FormatKey(EnteredLevelKey), false, KeyStore.Account);

    public bool IsShowThemeRedDot() => IsShowPuzzleRedDot();

    public void EnterTamberloPuzzle()
    {
        if (IsOverAllActivated()) Stored.SetBoolean(FormatKey(EnteredLevelKey), true, KeyStore.Account);
    }

    /// <summary>Once after the first levels, then at two counts of the levels finished on a day.</summary>
    public bool TryShowPopUp()
    {
        if (!IsOverAllActivated() || IsPlayable || Get(PopCountKey) >= PerDayMaxPopCount) return false;
        // On the day of the first pop-up, only levels finished after it count. If it came after 2
        // levels, the fifth of that day gives 5 - 2 = 3 and meets the first daily count; on other
        // days nothing is subtracted.
        if (Get(FirstPopKey) == 1) return ShowDailyPopUp(FinishedToday - (FirstPopDay.IsSet ? Get(FirstPopFinishesKey) : 0));
        if (PlayerDataManager.Instance.GetLevelCompleteCount() < FirstPopCount) return false;

        // The day and the count are stored before ShowOnce sets FirstPopKey, because later calls
        // rely on both once that key is 1.
        FirstPopDay.Set();
        Set(FirstPopFinishesKey, FinishedToday);
        return ShowOnce(FirstPopKey, UIGroup.SECOND);
    }

    /// <summary>
    /// The counts have to match exactly: 3 or 8 can show a pop-up, 4 cannot.
    /// </summary>
    private bool ShowDailyPopUp(int finished) =>
        (finished == PerDayPopFirstCount && ShowOnce(FirstDailyPopKey, UIGroup.FIRST))
        || (finished == PerDayPopSecondCount && ShowOnce(SecondDailyPopKey, UIGroup.FIRST));

    private bool ShowOnce(string key, UIGroup group)
    {
        // Stops a repeat when the offer is made again at the same count.
        if (Get(key) == 1) return false;

        Set(key, 1);
        // The first pop-up raises this total too, so it uses up one of the two that TryShowPopUp
        // allows.
        Set(PopCountKey, Get(PopCountKey) + 1);
        UIManager.Instance.ShowUI(GameState.TamberloPopPanel, group);
        return true;
    }
}
