using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The board of a climb tower: the present stair's three models, its reward cards, and what to do next.</summary>
public sealed class StairBoard : StairPanel
{
    private const float SlideSeconds = 0.4f;
    private const float SlideWay = 760;
    private const float PauseAfterCard = 1;

    public Text StairText = null!;
    public Text TimeText = null!;
    public Text HintText = null!;
    public SceneObject Models = null!;
    public StairLine Line = null!;
    public RewardCards Cards = null!;
    public StairStart Start = null!;
    public StairTickets Tickets = null!;
    public StairOffers Offers = null!;
    public StairScenery Scenery = null!;
    public SceneObject Blocker = null!;

    private StairEntry Entry => field ??= new(Route, Tower);

    private int Stair => Math.Max(Tower.GetCurrentBattleStairIndex(), 0);

    /// <summary>The last level was entered with a key that was bought for it, which has been reported.</summary>
    internal bool HasBoughtKey { get; private set; }

    /// <summary>Offers to buy a key if the player has none.</summary>
    internal void OfferKey()
    {
        if (Tower.GetHadKeyCount() < Tower.GetConsumeTiketCount()) OnStartClick();
    }

    /// <summary>Shows the state after something outside the board has changed it.</summary>
    internal void Refresh() => Refresh(grows: false);

    protected override void OnStart()
    {
        Tower.FreshTicketByDate();
        if (Tower is ReleaseTower tower) tower.RecordIsFirstInAct();
        else Tower.RecordParticipation();

        this.Listen<int, int, bool>(h => Tower.OnKeyCountChanged += h, h => Tower.OnKeyCountChanged -= h, (_, _, _) => Refresh());
        this.Listen(() => ref PlayerDataManager.RefreshDataFinish, Refresh);
        this.ListenToNotice("On_PurchaseSuccess", Refresh);
        this.ListenToNotice("ON_PurchaseSuccessAlertClose", notice =>
        {
            if (notice.data is string id && (id == ProductOrderID.productDiamonds1 || id == ProductOrderID.productDiamonds5)) OfferKey();
        });
        if (Tower.End is { } end) Countdown.Show(TimeText, end, onEnded: Refresh);
        Refresh(grows: PlayerDataManager.Instance.GetFlourshActivityIsFromBattle());
        if (Tower.IsWayUpFree && StairStart.StepOf(Tower, Stair) == StairStep.MoveUp) GoUp();
        var greetings = new StairGreetings(this, Tower);
        this.Listen(() => ref OverallActivityManager.Instance.ActivityCountdownPanelCloseEvent, greetings.ShowOthers);
        greetings.Run();
    }

    protected override void OnDestroyed() => PlayerDataManager.Instance.SetFlourshActivityIsFromBattle(false);

    private void Refresh(bool grows)
    {
        if (Blocker.ActiveSelf && !grows) return;
        StairText.Text = $"{Stair + 1}/{Tower.stairDatas.Count}";
        foreach (var (position, slot) in Models.GetAllBelow<StairSlot>(withInactive: true).Index()) slot.Show(Tower, Stair, position);
        HintText.Text = ClimbTowerTexts.Hint(Tower);
        Line.Show(Tower, Stair, grows);
        Cards.Show(Tower, Stair);
        Cards.PointAtCards(Tower.IsCardDue(Stair) && Tower.GetCurrentNewbieGuideCount() > 0);
        Start.Show(Tower, Stair);
        Tickets.Show(Tower);
        Offers.Show();
        Scenery.Show(Tower, Stair);
    }

    private void OnStartClick()
    {
        if (!Entry.MayPlay()) return;
        switch (StairStart.StepOf(Tower, Stair))
        {
            case StairStep.TurnCard:
                Cards.PointAtCards(true);
                break;
            case StairStep.MoveUp when Tower.IsWayUpFree:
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

    /// <summary>Any model but the next one to build does nothing.</summary>
    private void OnSlotClick(int number)
    {
        var levels = Tower.GetStairAllLevelDatas(Stair);
        if (levels.Count(level => level.IsFinished) == number - 1) OnStartClick();
    }

    private void WithKey(Action<bool> go)
    {
        if (Tower.GetHadKeyCount() >= Tower.GetConsumeTiketCount()) go(false);
        else Entry.OfferKey(() =>
        {
            if (!IsDestroyed) go(true);
        });
    }

    private void OnCardClick(int number)
    {
        if (Blocker.ActiveSelf || Tower.TurnCard(number - 1) is not { } card) return;
        HomeUi.PlaySound("card_flip");
        Refresh();
        Celebrate(card);
        if (!Tower.IsWayUpFree || Tower.IsFinished()) return;
        Blocker.SetActive(true);
        CallLater(GoUp, PauseAfterCard);
    }

    private void OnTicketClick()
    {
        if (!Entry.MayPlay()) return;
        if (Tower.IsStairFinished(Stair)) OnStartClick();
        else if (Tower.GetCardVolumeTicket() < 1) Open(Screens.Tickets);
        else if (Tickets.Use(Tower))
        {
            Refresh();
            Cards.PointAtCards(true);
        }
    }

    private void Celebrate(TurnedCard card)
    {
        if (card.Type is ClimbTowerRewardType.COIN)
            Ui.ShowAnimation([CommonAnimationType.Coin], [StairText.Owner.Position]);
        else if (card.Type is ClimbTowerRewardType.CHARACTERFRAGMENT)
            Ui.ShowAnimation([CommonAnimationType.ClimbTowerAroundWorldDebris], [StairText.Owner.Position]);
        if (Tower.IsFinished() && IsWorldTour) Open(GameState.ClimbTowerAroundWorldToGetPlayerPanel);
        if (card.Type is ClimbTowerRewardType.LEVEL)
            HomeUi.Open<StairPrize>(Screens.Prize, UIGroup.SECOND).OrNone()?.Show((PuzzleName)card.Id);
    }

    private void GoUp()
    {
        if (Tower.MoveUp()) StartRoutine(Slide());
        else Blocker.SetActive(false);
    }

    /// <summary>The stair is paid and stored already; its models leave to the left, and the next ones come from the right.</summary>
    private IEnumerator Slide()
    {
        Blocker.SetActive(true);
        Cards.PointAtCards(false);
        HomeUi.PlaySound("page");
        var (rect, home) = (Models.Rect!, Models.Rect!.AnchoredPosition);
        yield return Animate.Place(rect, home - new Vector2(SlideWay, 0), SlideSeconds).Ease(Ease.InCubic);
        Blocker.SetActive(false);
        Refresh();
        Blocker.SetActive(true);
        yield return Animate.Place(rect, home, SlideSeconds).From(home + new Vector2(SlideWay, 0)).Ease(Ease.OutCubic);
        Blocker.SetActive(false);
    }
}
