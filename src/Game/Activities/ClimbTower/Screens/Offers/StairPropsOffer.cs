/*
 * Sells a PropsPack and holds the puzzle's countdown from its start until it is destroyed. OnStart
 * chooses the pack and shows its price. A click then locks the button and starts the purchase, and
 * the signals of PayMgr either finish it through the pack and close the panel or unlock the
 * button.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells tips and extra time, on a board or in a level, whose clock stands still meanwhile.</summary>
public sealed class StairPropsOffer : StairPanel
{
    private PropsPack? pack;

    /// <summary>Never offers the large pack.</summary>
    public bool IsGift;

    public Text TipCount = null!;
    public Text DelayCount = null!;
    public Text PriceText = null!;
    public Button BuyBtn = null!;

    protected override void OnStart()
    {
        Hold(true);
        pack = new(Activity, Screens.HasLargePack && !IsGift);
        pack.ShowPrice(PriceText);
        // Both labels share one text, as the pack has a single count; at 0 they stay empty.
        TipCount.Text = DelayCount.Text = pack.Count > 0 ? Texts.Times(pack.Count) : "";
        BuyBtn.Interactable = pack.Id != "";
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ =>
        {
            pack.OnBought();
            Close();
        });
        this.Listen(PayMgr.Instance.PurchaseFailed, AllowBuying);
        this.Listen(PayMgr.Instance.ConfirmationClosed, AllowBuying);
    }

    /// <summary>
    /// Releases the hold that OnStart took, whichever way the panel goes; without it the countdown
    /// would stay held.
    /// </summary>
    protected override void OnDestroyed() => Hold(false);

    private static void Hold(bool isHeld)
    {
        PuzzleManager.Instance.HoldCountdown(isHeld);
        AdsMgr.Instance.WatchVideoShowState.Raise(isHeld);
    }

    private void AllowBuying() => BuyBtn.Interactable = true;

    private void OnBuyClick()
    {
        BuyBtn.Interactable = false;
        pack?.Buy();
    }

    private void OnCloseClick() => Close();
}
