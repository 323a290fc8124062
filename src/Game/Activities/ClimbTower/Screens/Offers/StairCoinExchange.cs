/*
 * Takes 600 coins and then starts a jigsaw of the running puzzle model event. OnBuyClick first
 * checks the balance and offers a coin exchange if it is too low; otherwise it requests the
 * payment, and the jigsaw starts only when the result says it was paid.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells the way into a jigsaw of the puzzle models for coins. Only the debug options open it.</summary>
public sealed class StairCoinExchange : StairPanel
{
    private const int Price = 600;
    private const int Scene = 10;
    private const int TurnedPieces = 30;
    private const int ByCoins = 3;

    /// <summary>
    /// True from the request until its result, so that a second click can't pay again.
    /// </summary>
    private bool isPaying;

    public Text CoinText = null!;
    public Text PriceText = null!;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    protected override void OnStart()
    {
        CoinText.Text = Texts.Get(TextId.CoinsOwned, Texts.Number(Player.GetGoods(GoodsType.Coin)));
        PriceText.Text = Texts.Number(Price);
    }

    private static void StartJigsaw()
    {
        if (RunningActivities.PuzzleModelEvent is not { } models) return;
        models.SetCurrentEntryPuzzleType(EntryPuzzleType.VideoEntryPuzzle);
        JigsawPuzzleManager.Instance.StartLevel(models.GetJigsawPuzzleLevelId(), GameState.NONE, true, TurnedPieces);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_jigsaw_enter, ByCoins, number: Price);
    }

    private void OnBuyClick()
    {
        if (isPaying) return;
        if (!Player.CanPay(GoodsType.Coin, Price))
        {
            Close();
            Payment.OfferCoinExchange();
            return;
        }

        isPaying = true;
        Player.CostGoods(GoodsType.Coin, Price, result =>
        {
            // Reset before the result is checked, so the player can try again after a failed
            // payment.
            isPaying = false;
            if (!result.IsPaid) return;
            StartJigsaw();
            // The result may come after the panel is gone, and then only closing is left out.
            if (!IsDestroyed) Close();
        }, Scene);
    }

    private void OnCloseClick() => Close();
}
