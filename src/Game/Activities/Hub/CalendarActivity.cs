using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The manager of an activity that the server's calendar opens and closes. It answers from its open-state record.</summary>
public abstract partial class CalendarActivity : OverAllActivityBase, IKitCardActivity, IOpenStateReceiver
{
    public abstract ActivityOpenStateType OpenStateType { get; }

    public virtual int ActivityId => OpenStateRequest.DefaultIdOf(OpenStateType);

    public virtual GoodsScenes? PayoutScenes => null;

    /// <summary>The number of the round, for stored keys that start again with each; 0 before the server has answered.</summary>
    public int Round => GetActivityOpenStateData()?.round ?? 0;

    /// <summary>Local time.</summary>
    public DateTime StartDate =>
        GetActivityOpenStateData() is { startTime: > 0 } record ? U2TimeUtils.ConvertLongToDateTime(record.startTime) : default;

    /// <summary>Local time.</summary>
    public DateTime EndDate => End?.End ?? default;

    /// <summary>While a round is extended, its last day comes again and again.</summary>
    public override Deadline? End
    {
        get
        {
            if (GetActivityOpenStateData() is not { endTime: > 0 } record) return null;
            var (end, tomorrow) = (Deadline.AtTimestamp(record.endTime), TimeManager.Now.AddDays(1));
            return end.End < tomorrow && IsExtended ? new(end.End.AddDays(Math.Ceiling((tomorrow - end.End).TotalDays))) : end;
        }
    }

    public DateTime FirstDay => StartDate.Date;

    public DateTime LastDay => End?.LastDay ?? default;

    /// <summary>The function that the player must have unlocked; null when it is open to all.</summary>
    protected virtual FunctionIdType? Function => null;

    /// <summary>The remote switch that extends a round while it is off, since no next edition is ready; null for none.</summary>
    protected virtual string? NextEditionSwitch => null;

    private bool IsExtended => NextEditionSwitch is { } name && !CloudMgr.Instance.GetBoolValue(name, true);

    public OverAllActivityOpenStateRetDataConfig? GetActivityOpenStateData() => Hub.GetActivityOpenStateData(OpenStateType);

    /// <summary>A round is over at its end time, before the server has been asked again.</summary>
    public ActivityOpenStateEnum GetActivityState()
    {
        var state = (ActivityOpenStateEnum)(GetActivityOpenStateData()?.openState
            ?? Hub.GetActivityLocalOpenState(OpenStateType, ActivityId));
        if (state == ActivityOpenStateEnum.Ended && IsExtended) return ActivityOpenStateEnum.Started;
        return state == ActivityOpenStateEnum.Started && End is { IsOver: true } ? ActivityOpenStateEnum.Ended : state;
    }

    /// <summary>Takes a state that one of the activity's own replies told.</summary>
    public void UpdateActivityOpenState(int openState)
    {
        GetActivityOpenStateData()?.openState = openState;
        Hub.SetActivityLocalOpenState(OpenStateType, ActivityId, openState);
    }

    public virtual bool IsActivated(Kit kit = Kit.None) =>
        GetActivityState() == ActivityOpenStateEnum.Started
        && (kit == Kit.None || IsCurKit(kit))
        && (Function is not { } function || GuideHelper.Instance.GetIsFunctionUnlock(function));

    /// <summary>True for every kit but its own, too.</summary>
    public virtual bool IsEnd(Kit kit = Kit.None) =>
        GetActivityState() == ActivityOpenStateEnum.Ended || (kit != Kit.None && !IsCurKit(kit));

    public virtual bool IsCurKit(Kit kit) => (int)kit == GetLevelKitId();

    /// <summary>Whether the player has to win another kit first. The rounds offer the kits in turn.</summary>
    public bool OffersLater(Kit kit) => GetLevelKitId() is > 0 and var current && current != (int)kit;

    public virtual bool IsFinished() => GetActivityOpenStateData() is { isFinish: 1 };

    /// <summary>For activities that have had other kits before.</summary>
    public virtual bool IsFinishedByKitId(Kit kit) => IsFinished();

    public virtual bool IsShowRankList(Kit kit) => false;

    public virtual int GetActivityThemeId() => GetLevelKitId() + 1;

    public TimeSpan LeftTime() => End?.Left ?? TimeSpan.Zero;

    /// <summary>Milliseconds.</summary>
    public long GetLeftTime() => (long)LeftTime().TotalMilliseconds;

    /// <summary>As in "until Sunday"; empty before the server has answered.</summary>
    public string GetActivityDateStr() => End is null ? "" : Texts.Until(LastDay, TimeManager.Now);

    /// <summary>The same as posters write it: "Event time: until Sunday".</summary>
    public string GetPosterTime() => Texts.Labelled(TextId.EventTime, GetActivityDateStr());

    public override int GetLevelKitId() => GetActivityOpenStateData()?.kitId ?? 0;

    public override bool IsOverAllActivated() => IsActivated();

    public override bool IsOverAllFinished() => IsFinished();

    public override bool IsShowRedPoint() => IsActivated() && GetActivityOpenStateData() is { redPoint: > 0 };

    public virtual void FillOpenStateRequest(OverAllActivityOpenStateReqData request)
    {
    }

    public virtual void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
    }

    /// <summary>Whether it has a poster that the player could be shown today.</summary>
    internal bool HasNews => IsActivated() && IsAnnounced && !PosterFlag.IsSet;

    /// <summary>Whether the player has seen its poster today, or the event itself.</summary>
    internal DailyFlag PosterFlag { get; private set; }

    /// <summary>False for an activity that the player has finished and needs no pop-up for.</summary>
    protected virtual bool IsAnnounced => !IsFinished();

    /// <summary>The player sees the event itself, and needs no poster of it today.</summary>
    public override void NoteVisit()
    {
        if (PosterFlag != default) PosterFlag.Set();
    }

    /// <summary>Offers a pop-up that greets the player once a day while the activity runs, unless <see cref="EventPosters"/> leaves the day
    /// to others; its key is stored on the device.</summary>
    protected void AnnounceDaily(GameState popUp, string key) => AnnounceDaily(popUp, key, () => TryAnnounce(popUp));

    /// <summary>The same for an activity that shows more than a poster: it tells whether it did, and then sets its flag itself.</summary>
    protected void AnnounceDaily(GameState popUp, string key, Func<bool> tryShow)
    {
        PosterFlag = new DailyFlag(key);
        EventPosters.Add(this);
        PopupWindowManager.Instance.Offer(popUp, () => EventPosters.IsDue(this) && tryShow(), true);
    }

    /// <summary>Reports that the player has all models of the kit.</summary>
    protected void ReportKitCompleted() => OstrelMgr.Instance.SendAfData($"theme_{(Kit)GetLevelKitId()}".ToLowerInvariant(), "1");

    private bool TryAnnounce(GameState popUp)
    {
        if (!PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi()) return false;

        UIManager.Instance.ShowUI(popUp, UIGroup.SECOND);
        PosterFlag.Set();
        return true;
    }
}
