/*
 * Remembers which upgrade failed for want of goods, from ShowLackItemInfo until OnDialogClosed
 * turns it into an offer. Missing coins open the purchase dialog, other known goods a tip.
 * OnDialogClosed may be called several times per failure, once for each dialog that closes.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Tells what an upgrade lacks, and offers a gift pack once the tip and the upgrade dialog are closed.</summary>
internal sealed class MissingMaterial(CharacterDetailsPanel screen)
{
    private const int FirstCrystal = 801;
    private const int LastCrystal = 818;
    private const int PackDiamonds = 100;

    private CharacterTipFromScene tipFromScene;

    public void ShowLackItemInfo(GoodsType goods, CharacterTipFromScene upgrade)
    {
        tipFromScene = upgrade;
        if (goods == GoodsType.Coin) OnAddCoinBtnCallBack();
        else if (TipFor(goods) is { } tip) CharacterUi.ShowTip(tip);
    }

    public void OnDialogClosed()
    {
        // While the upgrade dialog is open the note is kept, and its own closing calls this again.
        if (UIManager.Instance.IsOpenPanel(GameState.CharactorLevelUpPanel)) return;
        var (upgrade, rarity) = (tipFromScene, screen.CurrentData.Rarity);
        // Cleared before the offer, so one failure leads to at most one. Knowledge and star road
        // upgrades clear it without an offer.
        tipFromScene = CharacterTipFromScene.None;
        if (upgrade == CharacterTipFromScene.UpLevel) SaleGiftManager.Instance.UpLevelWhenMaterialNotEnough(rarity);
        if (upgrade == CharacterTipFromScene.UpStar) SaleGiftManager.Instance.UpStarWhenMaterialNotEnough(rarity);
    }

    /// <summary>
    /// Pieces are tested first, by subtype. Numbers 801 and 818 both count as crystals; 819 gives
    /// null and so no tip.
    /// </summary>
    private string? TipFor(GoodsType goods) => goods switch
    {
        _ when GoodItemsManager.Instance.GetSubType(goods) == GoodsSubType.Charactor_Piece =>
            Texts.Get(TextId.CharacterLacksPieces, screen.CurrentData.GetName()),
        GoodsType.Charactor_UpLevel => Texts.Get(TextId.CharacterLacksLevelGoods),
        GoodsType.Charactor_UpStar => Texts.Get(TextId.CharacterLacksStarGoods),
        _ when (int)goods is >= FirstCrystal and <= LastCrystal => Texts.Get(TextId.CharacterLacksCrystals, Texts.Get(TextId.StarRoad)),
        _ => null,
    };

    private void OnAddCoinBtnCallBack() =>
        CharacterPurchase.OfferCoins(screen.SendGetCharacterInfoById, OfferDiamonds, OnCoinsDeclined, isShowTitle: false);

    /// <summary>
    /// Both callbacks lead back to the coin offer, so the player returns there from the diamond
    /// dialog.
    /// </summary>
    private void OfferDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        PackDiamonds, null, OnAddCoinBtnCallBack, OnAddCoinBtnCallBack, PushScene.Fortune_BuyDiamond, UIGroup.SECOND);

    private void OnCoinsDeclined()
    {
        HomeUi.Close(GameState.BuyCoinDialog);
        OnDialogClosed();
    }
}
