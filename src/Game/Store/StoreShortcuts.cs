using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>What <see cref="UIManager"/> offers for the store.</summary>
public static class StoreShortcuts
{
    extension(UIManager ui)
    {
        /// <summary>Sells some goods for money.</summary>
        public void ShowCommonBuyGoodsDialog(
            Action? buySuccessCallBack = null,
            Action? closeCallBack = null,
            PayProductEnum payProduct = 0,
            GoodsType goodsType = 0,
            int buyNum = 0,
            bool isShowTitle = true,
            string titleText = "",
            PushScene pushScene = PushScene.None,
            UIGroup group = UIGroup.SECOND) => ui.Show<BuyGoodsDialog>(GameState.BuyGoodsDialog, group)?.Init(
                buySuccessCallBack, closeCallBack, payProduct, goodsType, buyNum, isShowTitle, titleText, pushScene);

        /// <summary>Turns the open store to some goods; it never opens the store.</summary>
        public void UpdateStoreUI(GoodsType goodsType) =>
            ui.GetObjByGameState(GameState.StorePanel).OrNone()?.Get<StorePanel>()?.OnProductTypeChanged(goodsType);
    }
}
