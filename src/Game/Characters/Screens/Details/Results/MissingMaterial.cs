using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Tells what an upgrade lacks, and offers a gift pack once the tip and the upgrade dialog are closed.</summary>
internal sealed class MissingMaterial(CharactorDetailsPanel screen)
{
    private const int FirstCrystal = 801;
    private const int LastCrystal = 818;
    private const int PackDiamonds = 100;

    private CharactorTipFromScene m_tipFromScene;

    public void ShowLackItemInfo(GoodsType goods, CharactorTipFromScene upgrade)
    {
        m_tipFromScene = upgrade;
        if (goods == GoodsType.Coin) OnAddCoinBtnCallBack();
        else if (TipFor(goods) is { } tip) CharacterUi.ShowTip(tip);
    }

    public void OnDialogClosed()
    {
        if (UIManager.Instance.IsOpenPanel(GameState.CharactorLevelUpPanel)) return;
        var (upgrade, rarity) = (m_tipFromScene, screen.currentData.rarityLevel);
        m_tipFromScene = CharactorTipFromScene.None;
        if (upgrade == CharactorTipFromScene.UpLevel) SaleGiftManager.Instance.UpLevelWhenMaterialNotEnought(rarity);
        if (upgrade == CharactorTipFromScene.UpStar) SaleGiftManager.Instance.UpStarWhenMaterialNotEnought(rarity);
    }

    private string? TipFor(GoodsType goods) => goods switch
    {
        _ when GoodItemsManager.Instance.GetSubType(goods) == GoodsSubType.Charactor_Piece =>
            Texts.Get(TextId.CharacterLacksPieces, screen.currentData.GetName()),
        GoodsType.Charactor_UpLevel => Texts.Get(TextId.CharacterLacksLevelGoods),
        GoodsType.Charactor_UpStar => Texts.Get(TextId.CharacterLacksStarGoods),
        _ when (int)goods is >= FirstCrystal and <= LastCrystal => Texts.Get(TextId.CharacterLacksCrystals, Texts.Get(TextId.StarRoad)),
        _ => null,
    };

    private void OnAddCoinBtnCallBack() =>
        CharacterPurchase.OfferCoins(screen.SendGetCharactorInfoById, OfferDiamonds, OnCoinsDeclined, isShowTitle: false);

    private void OfferDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        PackDiamonds, null, OnAddCoinBtnCallBack, OnAddCoinBtnCallBack, PushScene.Fortune_BuyDiamond, UIGroup.SECOND);

    private void OnCoinsDeclined()
    {
        HomeUi.Close(GameState.BuyCoinDialog);
        OnDialogClosed();
    }
}
