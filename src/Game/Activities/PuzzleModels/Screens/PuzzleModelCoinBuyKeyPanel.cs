/*
 * Sells a jigsaw entry for coins, with the daily count of videos as its limit. A click checks that
 * the player may join and has the coins, then closes the panel and enters.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Sells the way into the next jigsaw for coins, which are taken when it opens.</summary>
public sealed class PuzzleModelCoinBuyKeyPanel : DailySalePanel
{
    private const int ByCoins = 3;

    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    protected override GameState State => Activity.Rules.CoinEntry;

    protected override int Most => PuzzleModelActivity.VideosADay;

    protected override int Left => Activity.GetVideoPlayCount();

    protected override int Price => Activity.GetCoinEnterLevelCount();

    protected override string Question => Texts.Get(TextId.TicketForCoins, Price, 1);

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    protected override void OnClickBuyKey()
    {
        if (!Activity.MayPlay()) return;
        // This only checks the balance; no coins are taken here.
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Coin, Price))
        {
            PuzzleModelShortage.OfferCoins();
            return;
        }

        Close();
        // The stored choice counts as due in NextStep, so a jigsaw that failed to load shows its
        // price again.
        Activity.Enter(EntryPuzzleType.CoinEntryPuzzle, ByCoins, Price);
    }
}
