/*
 * Keeps the tab in step with the manager: Ask queries the state, OnState draws the floors and
 * greets the player, and ShowNumbers redraws the counters when the manager reports a change. The
 * buttons for starting and for lighting directly act on the next star just while the open floor is
 * in view; from another floor they jump back to it, and while a floor is opening they do nothing.
 * Replies can arrive when the tab is gone, so OnState and OnLit check for that before they touch
 * its parts.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The star challenge's tab: the floors, today's time, and the ways to light the next star.</summary>
public sealed class ChallengeStarMainPanel : Component
{
    private const float VipNoticeSeconds = 2.5f;

    public StarFloors Floors = null!;
    public Text DateText = null!;
    public Text TimeText = null!;
    public Text CardText = null!;
    public SceneObject CardBadge = null!;
    public SceneObject TimeIcon = null!;
    public SceneObject CardIcon = null!;
    public SceneObject TaskDot = null!;
    public SceneObject KitBtn = null!;
    public SceneObject BagBtn = null!;
    public SceneObject VipBtn = null!;
    public Text StartText = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    private static ActivityVipGifts VipGifts => ActivityVipGifts.Instance;

    private static bool HasVipGift => OverAllActivityBase.IsVip && VipGifts.IsHadGetVip(VipEnterType.ChallengeStar);

    /// <summary>
    /// Looked up at each use, because the strip sits below another screen, the activity bar. It is
    /// null while that bar is not found.
    /// </summary>
    private static ChallengeStarActivityTopInfo? Strip => HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?
        .Owner.GetBelow<ChallengeStarActivityTopInfo>();

    private static int Cards => PlayerDataManager.Instance.GetGoods(GoodsType.ChallengeStarLightUpCard);

    protected override void OnStart()
    {
        this.Listen(Manager.Changed, ShowNumbers);
        this.Listen(Floors.Turned, ShowStart);
        this.Listen(Manager.PackReceived, FlyGoods);
        this.Listen(PlayerDataManager.Instance.LevelRewardClosed, _ => Floors.OnModelTaken());
        // A changed VIP state asks anew, since the VIP seconds come with the reply.
        this.Listen(VipDataManager.Instance.StateChanged, Ask);
        this.Listen(VipGifts.PackReceived, _ => ShowNumbers());
        // The reload for a new day is held to two conditions: no floor is opening, and the
        // activity bar is the current state.
        NewDayReload.Add(this, Ask, () => !Floors.IsOpening && Ui.GetCurrentState() == GameState.OverallActivtyBar);
        DateText.Text = Manager.GetActivityDateStr();
        ShowNumbers();

        // Back from a won level, its star comes first.
        if (Manager.Board is { floorId: > 0 } lit) Floors.Show(lit);
        else Ask();
    }

    /// <summary>
    /// Takes the first case that fits: time left today starts the level, videos left open their
    /// dialog, and with neither a question leads to the packs.
    /// </summary>
    private static void StartLevel()
    {
        if (Manager.GetTodayLeftTime() > 0) Manager.StartChallengeStarLevel();
        else if (Manager.State is { watchVideoResTimes: > 0 }) Ui.ShowUI(GameState.ChallengeStarWatchAdDialog, UIGroup.SECOND);
        else HomeUi.Ask($"{Texts.Get(TextId.TimeLeft)}{Texts.Get(TextId.Seconds, 0)}", OfferTime, yesText: Texts.Get(TextId.GetTime));
    }

    private static void OfferTime() => Ui.ShowUI(GameState.ChallengeStarBuyPropsPanel, UIGroup.SECOND);

    /// <summary>
    /// Playing on goes through StartLevel, so it too needs time left today; the other answer makes
    /// the manager forget the level. The report gets 0 when no star is open.
    /// </summary>
    private static void AskToGoOn()
    {
        StarReports.Interrupted(Manager.OpenStar?.Star.poolId ?? 0, Manager.GetTodayLeftTime());
        HomeUi.Ask(
            Texts.Get(TextId.StarInterrupted), StartLevel, Manager.ForgetInterrupted, Texts.Get(TextId.PlayOn),
            Texts.Get(TextId.GiveLevelUp));
    }

    private static void GreetVip(int vipSeconds)
    {
        // The gift comes first. The notice of VIP time follows only when ShowGift returns false
        // and there is at least 1 second to tell of.
        if (VipGreeting.ShowGift(VipEnterType.ChallengeStar) || vipSeconds < 1) return;

        Ui.ShowDynamicAni(new DynamicAnimationData
        {
            AnimationPrefabPath = "prefab/UI/DynamicAnimations/VipTime_fx",
            DurationTime = VipNoticeSeconds,
            ChangeData = Texts.Get(TextId.StarVipTime),
        });
    }

    /// <summary>There is nothing to ask for once the finished overlay covers the tab.</summary>
    private void Ask()
    {
        if (!Manager.IsFinished()) Manager.Query(OnState);
    }

    private void OnState(NetReply<ChallengeStarConfigData> reply)
    {
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        // Checked again although Ask did so before, because the state may have changed with the
        // reply. The refresh then takes the place of floors and greetings.
        if (Manager.IsFinished())
        {
            OverallActivityManager.Instance.RefreshOverallActivity();
            return;
        }

        Floors.Show(reply.Data!);
        Greet(reply.Data!.vipRewardNum);
    }

    /// <summary>At most one thing greets the player.</summary>
    private void Greet(int vipSeconds)
    {
        // The order is the priority: guide, interrupted level, VIP greeting. An open countdown
        // panel holds back only the last.
        if (TryStartGuide(vipSeconds)) return;
        if (Manager.IsInterrupted) AskToGoOn();
        else if (!Ui.IsOpenPanel(GameState.ActivityCountdownPanel)) GreetVip(vipSeconds);
    }

    private bool TryStartGuide(int vipSeconds)
    {
        // The guide needs the strip's help button, so without the strip it does not start and the
        // next greeting gets its turn.
        if (Strip.OrNone() is not { } strip) return false;

        var guide = new EventGuide(
            GuideIdType.ChallengeStar, TextId.StarChallenge, Manager, Floors.Owner, strip.HelpBtn,
            () => strip.OpenHelp(isGuide: true, () => GreetVip(vipSeconds)))
        {
            GreetingY = -420,
        };
        return guide.TryStart();
    }

    private void ShowNumbers()
    {
        TimeText.Text = Texts.Get(TextId.TimeLeftToday) + U2TimeUtils.Amount(Manager.GetTodayLeftTime());
        CardText.Text = $"{Cards}";
        CardBadge.SetActive(Cards > 0);
        TaskDot.SetActive(Manager.State is { taskRedPoint: 1 });
        KitBtn.SetActive(Manager.IsShowGiftInIcon());
        BagBtn.SetActive(Manager.IsShowRefuelBagIcon());
        // The button's tween rests only for a VIP who has had the gift; for other players it stays
        // enabled.
        VipBtn.Get<Tween>()!.Enabled = !HasVipGift;
    }

    /// <summary>
    /// The label follows what a press will do: start on the open floor, or return to it from
    /// another.
    /// </summary>
    private void ShowStart() => StartText.Text = Texts.Get(Floors.ShowsOpenFloor ? TextId.StarChallengeStart : TextId.PlayOn);

    /// <summary>Lets the goods of a paid pack fly to their counters.</summary>
    private void FlyGoods(ChallengeStarBuyPropsGiftData pack)
    {
        // The three lists below are built from the same goods in the same order, so equal
        // positions belong together. A filter would have to apply to all of them.
        var goods = StarPack.GoodsOf(pack.playerHierarchyId);
        Ui.ShowAnimation(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = goods.ConvertAll(item => Ui.GetAnimationTypeByGoodsType(item.Type)),
            EndPos = goods.ConvertAll(item => CounterOf(item.Type)),
            NumArr = goods.ConvertAll(item => item.Count),
        });
    }

    /// <summary>
    /// Goods without a counter on the tab fly to the bar's top info, or to the time icon when the
    /// bar is not found.
    /// </summary>
    private Vector3 CounterOf(GoodsType goods) => goods switch
    {
        GoodsType.ChallengeStarTime => TimeIcon.Position,
        GoodsType.ChallengeStarLightUpCard => CardIcon.Position,
        _ => HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?.TopInfoRoot.Position ?? TimeIcon.Position,
    };

    private void OnStartChallengeBtnClick()
    {
        if (Floors.IsOpening) return;
        if (Floors.ShowsOpenFloor) StartLevel();
        else Floors.JumpToOpenFloor();
    }

    /// <summary>
    /// With the open floor in view, 0 cards open the card panel, and 1 or more ask the manager to
    /// light the star.
    /// </summary>
    private void OnDirectLightUpBtnClick()
    {
        if (Floors.IsOpening) return;
        if (!Floors.ShowsOpenFloor) Floors.JumpToOpenFloor();
        else if (Cards < 1) Ui.ShowUI(GameState.ChallengeStarCardVolumePanel, UIGroup.SECOND);
        else Manager.LightUp(OnLit);
    }

    private void OnLit(NetReply<ChallengeStarConfigData> reply)
    {
        if (this == null) return;
        // The reply can still say that cards are too few, although the press saw at least one. A
        // star that was lit before is treated like a success: the floors are drawn from the
        // manager's board, which must be set by then.
        if (reply.Code == NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH)
            ActivityDialogs.Tell(GoodItemsManager.Instance.TooFew(GoodsType.ChallengeStarLightUpCard));
        else if (reply.Code == NetWorkErrorCode.STAR_LIT_BEFORE || ActivityDialogs.Accept(reply)) Floors.Show(Manager.Board!);
    }

    /// <summary>
    /// The panel opens only once the list has arrived, because its Init ignores anything else.
    /// </summary>
    private void OnTaskBtnClick() => Manager.RequestTaskList(reply =>
    {
        if (ActivityDialogs.Accept(reply)) Ui.ShowUIWithInputData(GameState.ChallengeStarTaskPanel, UIGroup.SECOND, reply.Data);
    });

    private void OnAddTimeBtnClick() => OfferTime();

    private void OnIapBuyBtnClick() => Ui.ShowUI(GameState.ChallengeStarBuyGiftPanel, UIGroup.SECOND);

    private void OnBagBtnClick() => Ui.ShowUI(GameState.ChallengeStarComonOnBagPanel, UIGroup.SECOND);

    private void OnVipBtnClick() => Ui.ShowActivityVip(VipEnterType.ChallengeStar);

    private void OnGotoKitDetailsBtnClick() => Manager.OpenDetails();
}
