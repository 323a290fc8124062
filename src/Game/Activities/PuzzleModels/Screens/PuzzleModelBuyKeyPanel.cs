/*
 * Sells a jigsaw entry for diamonds within a daily number of sales. A click checks that a jigsaw
 * is left and that the player may join, then the diamonds, and only after BuyEntry calls back does
 * it open the jigsaw.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Sells the way into the next jigsaw for diamonds.</summary>
public sealed class PuzzleModelBuyKeyPanel : DailySalePanel
{
    private const int ByDiamonds = 4;

    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    protected override GameState State => Activity.Rules.DiamondEntry;

    protected override int Most => PuzzleModelActivity.SalesADay;

    protected override int Left => Activity.GetBuyTicketCount();

    protected override int Price => Activity.FindConsumeNumber();

    protected override string Question => Texts.Get(TextId.TicketForDiamonds, Price);

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    protected override void OnClickBuyKey()
    {
        if (Activity.GetJigsawPuzzleLevelId() == JigsawPuzzleEnumName.None || !Activity.MayPlay()) return;
        // Price is worked out anew at each read, so one value is kept for the check, the event
        // name and the report.
        var price = Price;
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price))
        {
            PuzzleModelShortage.OfferDiamonds();
            return;
        }

        Activity.BuyEntry(() =>
        {
            OstrelMgr.Instance.SendAfData($"event_jigsaw_ticket_{price}", "1");
            // The panel may be gone by the time the purchase is answered.
            if (IsDestroyed) return;
            Close();
            Activity.Enter(EntryPuzzleType.None, ByDiamonds, price);
        });
    }
}
