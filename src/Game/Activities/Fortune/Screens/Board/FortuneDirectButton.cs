/*
 * Shows one of two buttons, depending on whether the player holds a coupon. Without one, a click
 * opens the panel for the direct ride; with one, the player is asked first, then the coupon is
 * spent and the board above plays the ride.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The ride straight to the top: for a coupon as long as there is one, else for diamonds.</summary>
public sealed class FortuneDirectButton : Component
{
    public SceneObject DirectBt = null!;
    public SceneObject DirectCountBt = null!;
    public Text DirectBtCountTxt = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>
    /// Looked up among the owners above, so the button has to sit inside the draw panel.
    /// </summary>
    private FortuneLotteryDrawPanel Board => Owner.GetAbove<FortuneLotteryDrawPanel>()!;

    public void Refresh()
    {
        var coupons = Tower.GetDirectCoupon();
        DirectBt.SetActive(coupons == 0);
        DirectCountBt.SetActive(coupons > 0);
        DirectBtCountTxt.Text = $"{coupons}";
    }

    protected override void OnStart() => Refresh();

    private void OnClickDirectBt() => UIManager.Instance.ShowUI(GameState.FortuneDirectPanel);

    private void OnClickDirectCountBt() =>
        HomeUi.Ask(Texts.Get(TextId.FortuneUseDirectCoupon), RideUp, yesText: Texts.Get(TextId.Ok), noText: Texts.Get(TextId.Cancel));

    private void RideUp()
    {
        // Checked again because the count may have changed while the question was open.
        if (Tower.GetDirectCoupon() < 1) return;

        OstrelMgr.Instance.SendAfData("event_lottery_reachtop", "1");
        // Spent before the board starts, since its RideUp takes the ride as paid and books the
        // win.
        Tower.CostDirectCoupon();
        Refresh();
        Board.RideUp();
    }
}
