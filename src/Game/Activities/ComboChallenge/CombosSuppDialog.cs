/*
 * Shows what the model lacks and sells it. Show runs at the start and on each change of the combo
 * data; it closes whichever of the two supply dialogs no longer fits the exchange status, then
 * fills in tiles, price and gift button. A click leads through a confirmation or a coin check to
 * Buy, and OnBought plays the sound and reports an accepted purchase.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Sells what the present model still lacks: all of it for diamonds, or the stars alone for coins.</summary>
public sealed class CombosSuppDialog : Component
{
    public ComboItemTile Item = null!;
    public Text BuyButtonText = null!;
    public SceneObject GiftButton = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    /// <summary>
    /// Adds up the parts of the offer, so parts of 30 and 20 cost 50. Without data it is 0.
    /// </summary>
    private static int Price => Combos.Data?.moneyBuyPropsList.Sum(part => part.rewardNum) ?? 0;

    private static int Missing => Combos.Data?.propsPurchasedList.Sum(item => item.popItemNum) ?? 0;

    private static string Question => Texts.Get(TextId.StoreSpendDiamonds, Price, Missing, Texts.Get(TextId.CombosMissingItems));

    private static bool IsForCoins => Combos.Data is { levelExchangeStatus: CombosExchangeStatus.LacksStars };

    /// <summary>The dialog that sells what is missing; none when nothing is.</summary>
    public static GameState StateFor(CombosExchangeStatus status) => status switch
    {
        CombosExchangeStatus.LacksItems => GameState.CombosPopSuppPropsDialog,
        CombosExchangeStatus.LacksStars => GameState.CombosPopSuppStarsDialog,
        _ => GameState.NONE,
    };

    protected override void OnStart()
    {
        this.Listen(Combos.Changed, Show);
        Show();
    }

    private void Show()
    {
        if (Combos.Data is not { } data) return;

        // A pack can leave the model with nothing but stars missing, which the other dialog sells.
        var due = StateFor(data.levelExchangeStatus);
        // With nothing missing StateFor gives NONE, which matches neither dialog, so both are
        // closed.
        HomeUi.Close([.. new[] { GameState.CombosPopSuppPropsDialog, GameState.CombosPopSuppStarsDialog }.Where(state => state != due)]);
        // The call above may have closed this very dialog, and its tiles must not be touched then.
        if (this == null) return;

        Item.ShowCopies(data.propsPurchasedList, (tile, item) => tile.Show(item));
        BuyButtonText.Text = Texts.Number(Price);
        GiftButton.SetActive(data.showGift == 2);
    }

    private void OnClickBuyClick()
    {
        // Only coins are checked here: with 80 coins and a price of 100, the shortage offer is for
        // 20.
        if (!IsForCoins)
            DiamondPayment.Confirm(Question, Price, Buy);
        else if (PlayerDataManager.Instance.GetGoods(GoodsType.Coin) is var coins && coins < Price)
            CoinShortage.Offer(Price - coins);
        else
            Buy();
    }

    private void Buy()
    {
        // Price, level and kind are read before the request, because they are computed from the
        // combo data, which may have changed when the reply arrives.
        var (price, level) = (Price, Combos.Data?.levelNo ?? 0);
        var kind = IsForCoins ? 1 : 2;
        Combos.BuyMissing(reply => OnBought(reply, kind, level, price));
    }

    private static void OnBought(NetReply reply, int kind, int level, int price)
    {
        if (!ActivityDialogs.Accept(reply)) return;

        HomeUi.PlaySound("reward");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_redeem, kind, level, price);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_challenge, 2, level);
    }

    private void OnGiftButtonClickBack() => CombosPopComonOnBagPanel.Open();

    private void OnClickClose() => UIManager.Instance.ShowUI(GameState.CombosPopSuppGiveUpDialog, UIGroup.SECOND);
}
