/*
 * Sells a pack whose contents and price come from the server. Open asks for the offer and shows
 * the panel only if the reply is accepted; Init keeps the offer and displays it. A click on buy
 * asks the player to confirm the diamonds, then sends the purchase, and OnBought closes the panel
 * and reports the sale.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Sells a pack of likes, hearts and stars for diamonds.</summary>
public sealed class CombosPopComonOnBagPanel : DataPanelBase
{
    public ComboItemTile Item = null!;
    public Text BuyButtonText = null!;

    /// <summary>
    /// Null until Init has received an offer; until then the buy button does nothing.
    /// </summary>
    private CombosPopComonOnPackData? pack;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    /// <summary>Asks the server what the pack holds, and shows it.</summary>
    public static void Open() => Combos.AskPack(reply =>
    {
        if (ActivityDialogs.Accept(reply))
            UIManager.Instance.ShowUIWithInputData(GameState.CombosPopComonOnBagPanel, UIGroup.SECOND, reply.Data);
    });

    public override void Init(object? data)
    {
        // Data of another type leaves the former offer and display untouched.
        if (data is not CombosPopComonOnPackData offer) return;

        pack = offer;
        Item.ShowCopies(offer.popsItem, (tile, item) => tile.Show(item));
        BuyButtonText.Text = Texts.Number(offer.diamondNum);
    }

    public override void Reset()
    {
    }

    private void OnClickBuyClick()
    {
        // The price is copied here, so the question, the payment and the later report use one
        // amount even if another offer arrives meanwhile.
        if (pack is not { diamondNum: var price }) return;

        var question = Texts.Get(TextId.StoreSpendDiamonds, price, 1, Texts.Get(TextId.CombosPack));
        DiamondPayment.Confirm(question, price, () => Combos.BuyPack(reply => OnBought(reply, price)));
    }

    private void OnBought(NetReply reply, int price)
    {
        // Closing comes before the check, so the panel also goes away after a refusal, but then
        // without sound or report.
        OnClickClose();
        if (!ActivityDialogs.Accept(reply)) return;

        HomeUi.PlaySound("reward");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_booster, price);
    }

    private void OnClickClose() => HomeUi.Close(GameState.CombosPopComonOnBagPanel);
}
