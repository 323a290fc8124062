/*
 * Keeps an entrance button in step with the running activities. RefreshButton decides whether it
 * is visible and RefreshIcon what it shows: the first activity that wants attention, or the idle
 * icon. Signals trigger the first, a timer the second. A click opens the bar on that same
 * activity, or on the first running one if none wants attention.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A way into the activity bar. It shows the icon of the first of its activities that wants attention.</summary>
public abstract class ActivityBarEntrance(bool ofTieIns) : ActivityEnterBase
{
    private Motion? shake;

    public Image Icon = null!;
    public RedDot RedPoint = null!;

    protected static OverallActivityManager Hub => OverallActivityManager.Instance;

    protected abstract bool IsOffered { get; }

    /// <summary>As in <see cref="FeatureEntrance"/>.</summary>
    protected virtual int ModelsNeeded => OfferPacing.ModelsOfNewPlayers;

    /// <summary>Whose icon it shows while no activity wants attention.</summary>
    protected virtual OverallActivityType IdleIcon => OverallActivityType.None;

    /// <summary>
    /// Evaluated anew at each use, so the answer follows the activities without a stored list.
    /// </summary>
    private IEnumerable<OverAllActivityBase> Waiting => Hub.RunningActivities(ofTieIns).Where(activity => activity.WantsAttention);

    private OverAllActivityBase? Featured => Waiting.FirstOrDefault();

    public override bool IsShow()
    {
        // Refreshes first, because the answer is read from the object's own active flag.
        RefreshButton();
        return Owner.ActiveSelf;
    }

    public void RefreshButton()
    {
        Owner.SetActive(IsOffered && PlayerDataManager.Instance.FinishLevelNum >= ModelsNeeded);
        RefreshIcon();
    }

    public void OnClickButton()
    {
        // With nothing running at all the player gets a message and stays on the page.
        if ((Featured ?? Hub.RunningActivities(ofTieIns).FirstOrDefault()) is not { } activity)
        {
            HomeUi.Tell(Texts.Get(TextId.NoActivityRuns));
            return;
        }

        OnEntering(activity);
        UIManager.Instance.GoTo(() =>
        {
            HomeUi.Close(GameState.MainUI, GameState.MyWorld);
            PlayerWorldManager.Instance.HidePlayerWorld();
            Hub.OpenOverallActivityUI(activity.Kind);
        });
        OstrelMgr.Instance.SendActivityReport1(2, "0", 1, 1);
    }

    /// <summary>Runs just before the bar opens on an activity's tab.</summary>
    protected abstract void OnEntering(OverAllActivityBase activity);

    protected override void OnStart()
    {
        this.Listen(PlayerDataManager.DataRefreshed, RefreshButton);
        this.Listen(WorkShopManager.Instance.Changed, RefreshButton);
        // Repeats every second, since an activity may begin or cease to want attention without
        // either signal being raised.
        CallLater(RefreshIcon, 1, every: 1);
    }

    private void RefreshIcon()
    {
        if (!Owner.IsActive) return;
        var featured = Featured;
        Icon.Sprite = Hub.GetMainIcon(featured?.Kind ?? IdleIcon);
        // The prize mark looks at all waiting activities, not just the one whose icon is shown.
        RedPoint.Show(featured is not null, isPrize: Waiting.Any(activity => activity.IsPrizeWaiting));
        Shake(featured is not null);
    }

    private void Shake(bool isWanted)
    {
        // Reads as isWanted == (shake is not null): if the shaking is already as wanted, nothing
        // happens. Without this the timer would restart the motion every second.
        if (isWanted == shake is not null) return;

        shake?.Kill();
        // A killed motion can leave the icon tilted, so its angle is set back.
        Icon.Owner.LocalAngles = default;
        shake = isWanted ? Animate.Shake(Icon.Owner, 8, 4) : null;
    }
}
