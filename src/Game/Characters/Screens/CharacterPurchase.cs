/*
 * Sells a character for coins in two requests, the pieces first and the unlock after them, and
 * deals with a reply that says the coins ran out. Offer starts the chain from a confirmation
 * dialog, and TellIfCoinsLack turns that one error into a hint or a trip to the store.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Buying a character for coins.</summary>
internal static class CharacterPurchase
{
    private const int FullPrice = -1;
    private const int PackDiamonds = 100;

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    /// <summary>Asks for the price, buys the missing pieces and unlocks the character.</summary>
    public static void Offer(CharacterData data)
    {
        if (!data.IsOpen() || data.IsUnlocked()) return;
        UIManager.Instance.ShowCommonDialog(
            CommonDialogEnum.ConsumeGold, data.GetPriceNum(), Buy, uiGroup: UIGroup.SECOND, bought: data.GetName());

        // The unlock is requested inside the exchange's own callback, with the id it hands over,
        // so the two requests cannot overtake each other.
        void Buy() => Characters.RequestCharacterPieceExchange(
            data.Id, FullPrice, id => Characters.RequestCharacterUnlock(id), reply => TellIfCoinsLack(reply));
    }

    /// <param name="beforeStore">Runs when the player chooses to visit the store.</param>
    public static void TellIfCoinsLack(NetReply reply, Action? beforeStore = null)
    {
        // Other codes, success among them, end here without a word, so a caller can pass on a
        // reply unchecked.
        if (reply.Code != NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT) return;
        if (!HomeUi.IsPaymentEnabled)
        {
            HomeUi.Tell(Texts.Get(TextId.ShopTooFewCoins));
            return;
        }

        HomeUi.Ask(Texts.Get(TextId.CoinsShortVisitStore), () =>
        {
            beforeStore?.Invoke();
            PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin);
        });
    }

    /// <summary>Offers coins for diamonds.</summary>
    public static void OfferCoins(Action onBought, Action onDiamondsLack, Action onCancelled, bool isShowTitle) =>
        UIManager.Instance.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)
            ?.Init(onBought, onDiamondsLack, onCancelled, PackDiamonds, isShowTitle);
}
