using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The board of a stair event: the present stair's three models, and what to do next.</summary>
public class StairBoard : StairPanel
{
    private const float PauseForKeys = 0.5f;
    private const float SlideSeconds = 0.4f;
    private const float SlideWay = 760;

    public Text StairText = null!;
    public Text TimeText = null!;
    public Text HintText = null!;
    public Text? KitText;
    public SceneObject Models = null!;
    public RewardPicture KitPicture = null!;
    public StairLine Line = null!;
    public StairStart Start = null!;
    public StairScenery? Scenery;
    public SceneObject Blocker = null!;

    /// <summary>The last level was entered with a key that was bought for it, which has been reported.</summary>
    internal bool HasBoughtKey { get; private set; }

    private protected StairEntry Entry => field ??= new(Route, Activity);

    private protected virtual string Hint =>
        $"1. {Texts.Get(TextId.StairEventHint)}\n2. {Texts.Get(Screens.Goal, KitName)}";

    private static SoundManager? Sound => GameManager.Instance.OrNone()?.SoundManager.OrNone();

    private protected int Stair => Math.Max(Activity.GetCurrentBattleStairIndex(), 0);

    /// <summary>Shows the state after something outside the board has changed it.</summary>
    internal void Refresh()
    {
        if (!Blocker.ActiveSelf) Show(grows: false);
    }

    protected override void OnStart()
    {
        Activity.FreshTicketByDate();
        if (Activity is ReleaseTower tower) tower.RecordIsFirstInAct();
        else Activity.RecordParticipation();

        this.Listen(Activity.KeysChanged, (_, _, _) => Refresh());
        this.Listen(PlayerDataManager.DataRefreshed, Refresh);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Refresh());
        this.Listen(PayMgr.Instance.SuccessDialogClosed, product =>
        {
            if (product == ProductOrderID.ProductDiamonds1 || product == ProductOrderID.ProductDiamonds5) OfferKey();
        });
        if (Activity.End is { } end) Countdown.Show(TimeText, end, onEnded: Refresh);
        KitPicture.ShowKit((Kit)Activity.GetLevelKitId());
        this.OpenInSteps(() => Sound.OrNone()?.PrepareSoundBg(Screens.Music), FinishOpening, PlayMusic);
    }

    /// <summary>The second step of the opening: everything that depends on the present stair.</summary>
    private protected virtual void FinishOpening()
    {
        Show(grows: PlayerDataManager.Instance.GetFlourishActivityIsFromBattle());
        if (Activity.IsWayUpFree && StairStart.StepOf(Activity, Stair) == StairStep.MoveUp) GoUp();
    }

    protected override void OnDestroyed() => PlayerDataManager.Instance.SetFlourishActivityIsFromBattle(false);

    /// <param name="grows">The player comes from a level that has just been built.</param>
    private protected virtual void Show(bool grows)
    {
        HintText.Text = Hint;
        if (KitText != null) KitText.Text = KitName;
        StairText.Text = $"{Stair + 1}/{Activity.StairDatas.Count}";
        foreach (var (position, slot) in Models.GetAllBelow<StairSlot>(withInactive: true).Index()) slot.Show(Activity, Stair, position);
        Line.Show(Activity, Stair, grows);
        Start.Show(Activity, Stair);
        if (Scenery != null) Scenery.Show(Activity, Stair);
    }

    /// <summary>The stair is won, and its card is still to turn.</summary>
    private protected virtual void AskForCard()
    {
    }

    /// <summary>The stair is paid and stored at once; its models leave to the left, and the next ones come from the right.</summary>
    private protected void GoUp()
    {
        Blocker.SetActive(true);
        var price = Activity.IsWayUpFree ? 0 : Activity.GetConsumeTicketCount();
        if (Activity.MoveUp()) StartRoutine(Slide(price));
        else Blocker.SetActive(false);
    }

    private protected void OnStartClick()
    {
        var step = StairStart.StepOf(Activity, Stair);
        if (step == StairStep.Done) OnDetailsClick();
        if (Blocker.ActiveSelf || !Entry.MayPlay()) return;
        switch (step)
        {
            case StairStep.TurnCard:
                AskForCard();
                break;
            case StairStep.MoveUp when Activity.IsWayUpFree:
                GoUp();
                break;
            case StairStep.MoveUp:
                WithKey(_ => GoUp());
                break;
            case StairStep.Play:
                WithKey(hasBoughtKey =>
                {
                    HasBoughtKey = hasBoughtKey;
                    Entry.Play(hasBoughtKey);
                });
                break;
        }
    }

    private void PlayMusic()
    {
        if (Screens.Music != "") Sound.OrNone()?.PlaySoundBg(Screens.Music);
    }

    /// <summary>Leads to the kit that the stairs bring.</summary>
    private void OnDetailsClick()
    {
        if (OverallActivityManager.Instance.IsGuideState) return;
        Ui.GoTo(() =>
        {
            HomeUi.Close(Screens.Board);
            Activity.OpenDetails();
        });
    }

    /// <summary>Offers to buy a key if the player has none.</summary>
    private void OfferKey()
    {
        if (!Activity.IsFinished() && Activity.GetHadKeyCount() < Activity.GetConsumeTicketCount()) OnStartClick();
    }

    /// <summary>The models are built in their order; a later one tells which comes first.</summary>
    private void OnSlotClick(int number)
    {
        var levels = Activity.GetStairAllLevelDatas(Stair);
        var next = levels.Count(level => level.IsFinished);
        if (next == number - 1) OnStartClick();
        else if (next < number) Ui.ShowToast(Texts.Get(TextId.FinishFirst, LevelNames.Of((PuzzleName)levels[next].Id)));
    }

    /// <summary>A key that is bought for a tower is used at once; in a stair event it flies to the others.</summary>
    private void WithKey(Action<bool> go)
    {
        if (Activity.GetHadKeyCount() >= Activity.GetConsumeTicketCount()) go(false);
        else Entry.OfferKey(() =>
        {
            if (!IsDestroyed && Activity is CardTower) go(true);
        });
    }

    private IEnumerator Slide(int price)
    {
        if (price > 0)
        {
            Start.Spent.Fly(price);
            yield return Wait.Seconds(PauseForKeys);
        }

        HomeUi.PlaySound("page");
        var (rect, home) = (Models.Rect!, Models.Rect!.AnchoredPosition);
        yield return Animate.Place(rect, home - new Vector2(SlideWay, 0), SlideSeconds).Ease(Ease.InCubic);
        Show(grows: false);
        yield return Animate.Place(rect, home, SlideSeconds).From(home + new Vector2(SlideWay, 0)).Ease(Ease.OutCubic);
        Blocker.SetActive(false);
    }
}
