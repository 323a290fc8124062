/*
 * Shows the ticket count without the VIP tickets whose arrival has not been played yet. Show runs
 * at the start and on item and VIP pack signals; while tickets are arriving it schedules
 * FlyVipTickets, which clears their count and hands Show to the animation. A bought ticket pack
 * takes the way through FlyPack, which leaves that count alone.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The strip above the puzzle models: the tickets, and the way to the poster. VIP players see their tickets arrive.</summary>
public sealed class PuzzleModelTopInfo : Component
{
    private const float ArrivalDelay = 0.8f;

    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    public Text CouponNumTxt = null!;
    public SceneObject KeyCouponIconPosObj = null!;

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Activity.ItemChanged, _ => Show());
        this.Listen(ActivityVipGifts.Instance.PackReceived, _ => Show());
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            if (product == PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.JigPuTicket)) FlyPack();
        });
        Show();
    }

    private void Show()
    {
        if (IsDestroyed) return;
        var arriving = Activity.GetPlayVIPfxTicketsCount();
        // With 12 tickets of which 3 are arriving this says 9; once the arriving count is cleared
        // it says 12.
        CouponNumTxt.Text = $"{Activity.GetAllTicketCount() - arriving}";
        if (arriving == 0) return;

        // Another signal during the delay replaces the waiting call, so the flight is not
        // scheduled twice.
        CancelCalls(FlyVipTickets);
        CallLater(FlyVipTickets, ArrivalDelay);
    }

    private void FlyVipTickets()
    {
        var count = Activity.GetPlayVIPfxTicketsCount();
        // Cleared after the count was read for the flight; otherwise the next Show would hold the
        // tickets back and schedule them again.
        Activity.SetPlayVIPfxTicketsCount(0);
        Ui.ShowAnimation([Activity.Rules.Tickets], [KeyCouponIconPosObj.Position], UIGroup.FIRST, Show, numArr: [count]);
    }

    private void FlyPack()
    {
        // The pieces fly to a button of the panel, so without the panel there is no flight.
        if (App.Current.World.FindComponent<PuzzleModelPanel>() is not { } board) return;
        List<CommonAnimationType> kinds = [Activity.Rules.Tickets, Activity.Rules.Pieces];
        Ui.ShowAnimation(kinds, [KeyCouponIconPosObj.Position, board.ExchangeBtnIcon.Position], UIGroup.FIRST, Show);
    }

    private void OnHelpBtnClick() => Ui.ShowUI(Activity.Rules.Poster, UIGroup.SECOND);
}
