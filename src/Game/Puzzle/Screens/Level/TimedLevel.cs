using Brenvale.Engine;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Ads;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>The rules of a level that an activity lets the player build against the clock. Does nothing in other levels.</summary>
public sealed class TimedLevel : LevelScreenPart<BattlePanel>
{
    private const float MemberBonus = 0.5f;
    private const float BonusNoticeSeconds = 2.5f;
    private TimedPlay? play;
    private TowerResume? tower;
    private bool hasTimedOut;

    /// <summary>Shows how many tip videos the level still allows.</summary>
    public CountBadge AdCount = null!;

    /// <summary>Time was added, so a success counts as one with props.</summary>
    public bool HasAddedTime { get; private set; }

    private static ChallengeStarManager Star => ChallengeStarManager.Instance;

    private LevelClock Clock => Screen.Clock;

    /// <summary>Brings back a tower level that a video or a purchase has interrupted.</summary>
    public void Restore()
    {
        play = Puzzle.Kind as TimedPlay;
        if (play is not { ResumesAfterVideo: true }) return;
        tower = new TowerResume(Clock, play);
        tower.Restore();
    }

    public void Init()
    {
        if (play is null) return;
        Listen();
        Clock.ShowCountdown(TimingCount());
        Clock.IsScreenHeld = true;
        Screen.CloseBattleBtn.Interactable = false;
        Screen.CloseBattleBtn.Get<BackButton>()!.Enabled = false;
        Screen.ReplayBtn.Owner.SetActive(false);
        ShowTipsCount();
        if (tower is { ResumesAtFailure: true })
        {
            Clock.HideCountdown();
            UIManager.Instance.ShowUIWithInputData(play.Failure, UIGroup.FIRST, Puzzle.CurrentLevel);
            return;
        }

        Clock.IsTicking = true;
        UIManager.Instance.ShowUI(GameState.TheCountdownPanel);
        tower?.OnStarted();
    }

    /// <summary>Opens the activity's shop when the next tip would cost a video and the level allows no more of them.</summary>
    public bool SellsTipsInstead()
    {
        if (!TipButton.CostsVideo || play?.TipVideosLeft is null or > 0) return false;
        UIManager.Instance.ShowUI(play.Shop);
        return true;
    }

    /// <param name="video">The video that has paid for it, if any.</param>
    public void OnPropGranted(WatchVideoRewardType video)
    {
        if (video != WatchVideoRewardType.NONE) play?.OnVideoHelp();
        tower?.OnGranted(video);
    }

    public void OnPiecePlaced() => tower?.OnPiecePlaced(Screen.Tray.Left);

    /// <summary>True when the level is one against the clock, which asks before it is left.</summary>
    public bool TakesExit()
    {
        if (play is null) return false;
        if (!Clock.IsScreenHeld) play.AskToGiveUp(Screen);
        return true;
    }

    public void SendLevelReportData()
    {
        TowerResume.ForgetLeftPieces();
        play?.ReportSuccess(Puzzle.CurrentLevel, HasAddedTime);
    }

    /// <summary>Starts a countdown that has run out again; one that still runs grows only with <paramref name="isAdd"/>.</summary>
    public void AddLevelTime(float value, bool isAdd)
    {
        var left = Clock.CurrentTime;
        Clock.ShowCountdown(left <= 0 ? value + 1 : isAdd ? left + value : left);
        Puzzle.HoldCountdown(false);
        tower?.OnGranted(WatchVideoRewardType.ClimbTower_WatchVideoRewardType);
        Clock.IsTicking = true;
        HasAddedTime = true;
    }

    private void Listen()
    {
        Clock.Ticked.Add(OnTick);
        Clock.RanOut.Add(OnTimeOut);
        Screen.TipBtn.Refreshed.Add(ShowTipsCount);
        this.Listen(Puzzle.TimeAdded, AddLevelTime);
        this.Listen(Puzzle.MemberCountdownEnded, GiveMemberBonus);
        this.Listen(Star.TimeAdded, OnTimeAdded);
        if (tower is null) return;
        this.Listen(Puzzle.TowerVideoBegun, tower.OnVideoBegun);
        this.Listen(Puzzle.TowerPurchaseBegun, tower.OnPurchaseBegun);
        this.Listen(AdsMgr.Instance.WatchVideoShow, tower.WatchVideoShowState);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, tower.OnPurchaseSucceeded);
    }

    private float TimingCount() => Puzzle.Options.Seconds ?? tower?.ResumedTime ?? play!.SecondsFor(Puzzle.CurrentLevel);

    private void ShowTipsCount() => AdCount.Show(TipButton.CostsVideo ? play?.TipVideosLeft ?? 0 : 0);

    private void OnTick() => play!.OnClock((int)Clock.CurrentTime);

    private void OnTimeOut()
    {
        Puzzle.HoldCountdown(true);
        Clock.HideCountdown();
        Screen.DropPiece();
        play!.OnTimeOut(Puzzle.CurrentLevel, hadAddedTime: hasTimedOut);
        hasTimedOut = true;
        foreach (var strip in Screen.Strips) strip.OnTimeOut();
        UIManager.Instance.ShowUI(play.Failure);
    }

    /// <summary>Members get half as much time again, but not a second time for a level that they resume.</summary>
    private void GiveMemberBonus()
    {
        if (tower is { IsAfterPropVideo: true })
        {
            Puzzle.HoldCountdown(false);
            return;
        }

        var bonus = MathF.Floor(Clock.CurrentTime * MemberBonus);
        UIManager.Instance.ShowDynamicAni(new DynamicAnimationData
        {
            AnimationPrefabPath = "prefab/UI/DynamicAnimations/VipTime_fx",
            DurationTime = BonusNoticeSeconds,
            ChangeData = U2TimeUtils.ExtraTime((int)bonus),
            EndAction = () =>
            {
                if (!IsDestroyed) AddLevelTime(bonus, isAdd: true);
            },
        });
    }

    private void OnTimeAdded(int seconds)
    {
        if (seconds < 1) return;
        AddLevelTime(seconds, isAdd: false);
        foreach (var strip in Screen.Strips) strip.OnTimeAdded();
    }
}
