/*
 * Sells a direct ride to the top floor. A player short of diamonds is first offered some, with a
 * way back to this panel. Otherwise the board is held while the payment runs, and RideUp finishes
 * the ride.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Asks before diamonds take the lift straight to the top.</summary>
public sealed class FortuneDirectPanel : Component
{
    private const int DIAMONDPRICE = 160;

    public Text InfoTxt = null!;
    public Text BuyBtTxt = null!;

    /// <summary>
    /// Looked up at each use, because the board may be gone by the time the payment answers.
    /// </summary>
    private static FortuneLotteryDrawPanel? Board => HomeUi.Find<FortuneLotteryDrawPanel>(GameState.FortuneLotteryDrawPanel);

    protected override void OnStart()
    {
        InfoTxt.Text = Texts.Get(TextId.FortuneDirectQuestion, DIAMONDPRICE, FortuneTowerData.MAX_FLOOR);
        BuyBtTxt.Text = $"{DIAMONDPRICE}";
    }

    /// <summary>No card can be turned until the server has answered.</summary>
    private void OnBuyClick()
    {
        OnCloseClick();
        // Checked before the board is held, so that the offer of diamonds doesn't leave it locked.
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, DIAMONDPRICE))
        {
            new FortunePayment().OfferDiamonds(DIAMONDPRICE, () => UIManager.Instance.ShowUI(GameState.FortuneDirectPanel));
            return;
        }

        Board.OrNone()?.Hold(true);
        // The last callback releases the board if the payment fails; without it no card could be
        // turned any more.
        new FortunePayment().PayDiamonds(DIAMONDPRICE, ThinkingDiamondsConsumeScene.Diamond_FortuneOneKeyScene, RideUp,
            () => Board.OrNone()?.Hold(false));
    }

    private static void RideUp()
    {
        OstrelMgr.Instance.SendAfData("event_lottery_reachtop", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_reachtop, DIAMONDPRICE);
        // The diamonds are spent by now, so without a board the manager grants the win directly.
        if (Board.OrNone() is { } board) board.RideUp();
        else FortuneManager.Instance.WinDirect();
    }

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.FortuneDirectPanel);
}
