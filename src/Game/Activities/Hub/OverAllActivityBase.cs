using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What the hub, its bar and its entrances ask of an activity. Most derive from <see cref="CalendarActivity{T}"/>.</summary>
public abstract class OverAllActivityBase
{
    /// <summary>Its tab in the bar; none for an activity with a screen of its own.</summary>
    public virtual OverallActivityType Kind => OverallActivityType.None;

    /// <summary>What dialogs show of it when it has no kit.</summary>
    public virtual Sprite? Picture => Hub.GetMainIcon(Kind);

    /// <summary>Whether the finished overlay covers its panel once the player has finished it.</summary>
    public virtual bool HasFinishedOverlay => true;

    /// <summary>When it ends; null for an activity without an end.</summary>
    public virtual Deadline? End => null;

    /// <summary>Whether it tells the player in its last days how many are left.</summary>
    protected virtual bool RemindsOfEnd => true;

    internal static bool IsVip => PlayerDataManager.Instance.IsVipInEffect();

    protected static OverallActivityManager Hub => OverallActivityManager.Instance;

    /// <summary>Reads its configuration and starts listening, at start-up and before any login.</summary>
    public virtual void InitDataInfo()
    {
    }

    public abstract bool IsOverAllActivated();

    public virtual bool IsOverAllFinished() => false;

    public virtual bool IsShowRedPoint() => false;

    /// <summary>Whether its red dot stands for something to collect. Otherwise one can only play.</summary>
    public virtual bool IsPrizeWaiting => IsShowRedPoint();

    public virtual bool IsShowMainIcon() => IsOverAllActivated();

    /// <summary>True in its last days, unless the player has been reminded today.</summary>
    public virtual bool IsReachedCountdownDays(out int leftDays)
    {
        leftDays = int.MaxValue;
        if (!RemindsOfEnd || !IsOverAllActivated() || IsOverAllFinished() || End is not { } end) return false;

        leftDays = end.Left.Days;
        return leftDays <= OverallActivityManager.CountdownDays && !new DailyFlag(Hub.GetActPopCountdownTimeKey(Kind)).IsSet;
    }

    public virtual void ExitOverAllActivity() => Hub.ExitOverallActivityPanel();

    /// <summary>The stored keys of earlier rounds, which may be deleted from the cloud save.</summary>
    public virtual IReadOnlyList<string> GetDeleteKeepAccountKeyList() => [];

    public virtual bool IsCanJoin() => !AntiCheatingManager.Instance.IsCheatingPlayer;

    public virtual bool IsEntityModel() => false;

    /// <summary>0 when it has no kit.</summary>
    public virtual int GetLevelKitId() => 0;

    /// <summary>The text of its name.</summary>
    public virtual int GetActivityLanguageId() => Hub.GetNameActivityIdWithActType(Kind);

    /// <summary>Opens the shop for what is left after the player has finished it; null without one.</summary>
    public virtual Action? ShopWhenFinished => null;

    /// <summary>Opens the gifts that still wait after the player has finished it; null when none do.</summary>
    public virtual Action? WelfareWhenFinished => null;

    /// <summary>Runs when the player opens its tab or its own screen.</summary>
    public virtual void NoteVisit()
    {
    }

    /// <summary>Leaves the bar for its kit, which returns to its tab.</summary>
    public virtual void OpenDetails()
    {
        if (GetLevelKitId() <= 0) return;

        PlayerDataManager.Instance.CurrentKit = (Kit)GetLevelKitId();
        UIManager.Instance.GoTo(() =>
        {
            ExitOverAllActivity();
            UIManager.Instance.ShowUI(GameState.KitInfoPanel);
        });
    }
}
