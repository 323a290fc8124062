/*
 * Adds reward cards, tickets and offers to the common stair board, and redraws them in Show after
 * the base has drawn the stair. A card click turns the card in the tower, refreshes the board and
 * celebrates the reward; if the way up is now free, the board is blocked for a moment before GoUp.
 * A ticket click starts a level, opens the ticket screen or spends a ticket.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The board of a climb tower, which also has reward cards and tickets.</summary>
public sealed class TowerBoard : StairBoard
{
    private const float PauseAfterCard = 1;

    public RewardCards Cards = null!;
    public StairTickets Tickets = null!;
    public StairOffers Offers = null!;

    /// <summary>
    /// The cast throws for any activity that is not a CardTower, so this board can serve towers
    /// only.
    /// </summary>
    private CardTower Tower => (CardTower)Activity;

    private protected override string Hint => ClimbTowerTexts.CardHint;

    protected override void OnStart()
    {
        base.OnStart();
        if (Tower is ReleaseTower) this.Listen(KeepAccountSDKDataManagerNew.LoggedIn, ActivityBarExit.Close);
    }

    private protected override void FinishOpening()
    {
        base.FinishOpening();
        var greetings = new StairGreetings(this, Tower);
        this.Listen(OverallActivityManager.Instance.ReminderClosed, greetings.ShowOthers);
        greetings.Run();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Show may have held the tab for a card that is still due, so it is let go when the board
        // disappears.
        OverallActivityManager.Instance.HoldTab(false);
    }

    private protected override void Show(bool grows)
    {
        base.Show(grows);
        Cards.Show(Tower, Stair);
        Cards.PointAtCards(Tower.IsCardDue(Stair) && Tower.GetCurrentNewbieGuideCount() > 0);
        if (Tower is ReleaseTower) OverallActivityManager.Instance.HoldTab(Tower.IsCardDue(Stair));
        Tickets.Show(Tower);
        Offers.Show();
    }

    private protected override void AskForCard() => Cards.PointAtCards(true);

    private void OnCardClick(int number)
    {
        // Buttons count cards from 1 and the tower from 0, so button 3 turns card 2. A null result
        // means that no card was turned, and nothing may be celebrated.
        if (Blocker.ActiveSelf || Tower.TurnCard(number - 1) is not { } card) return;
        HomeUi.PlaySound("card_flip");
        Refresh();
        Celebrate(card);
        if (!Tower.IsWayUpFree || Tower.IsFinished()) return;
        // Stops further card clicks during the second before GoUp.
        Blocker.SetActive(true);
        CallLater(GoUp, PauseAfterCard);
    }

    private void OnTicketClick()
    {
        if (!Entry.MayPlay()) return;
        // Without tickets the ticket screen opens, with two or more one is spent at once, and only
        // the last one needs a confirmation.
        if (Tower.IsStairFinished(Stair)) OnStartClick();
        else if (Tower.GetCardVolumeTicket() < 1) Open(Screens.Tickets);
        else if (Tower.GetCardVolumeTicket() > 1) UseTicket();
        else Ui.ShowDialog(new(Texts.Get(TextId.StairSpendLastTicket)) { IsQuestion = true, OnYes = UseTicket });
    }

    private void UseTicket()
    {
        if (!Entry.MayPlay() || !Tickets.Use(Tower)) return;

        Refresh();
        Cards.PointAtCards(true);
    }

    private void Celebrate(TurnedCard card)
    {
        if (card.Type is ClimbTowerRewardType.COIN)
            Ui.ShowAnimation([CommonAnimationType.Coin], [StairText.Owner.Position]);
        else if (card.Type is ClimbTowerRewardType.CHARACTERFRAGMENT)
            Ui.ShowAnimation([CommonAnimationType.ClimbTowerAroundWorldDebris], [StairText.Owner.Position]);
        if (Tower.IsFinished() && Tower is ClimbTowerAroundWorldActivityManager) Open(GameState.ClimbTowerAroundWorldToGetPlayerPanel);
        // Describe has no case for a level and would call the card empty, so a level gets the
        // prize screen instead of a toast.
        if (card.Type is ClimbTowerRewardType.LEVEL)
            HomeUi.Open<StairPrize>(Screens.Prize, UIGroup.SECOND).OrNone()?.Show((PuzzleName)card.Id);
        else Ui.ShowToast(ClimbTowerTexts.Describe(card));
    }
}
