/*
 * Keeps one number, the chosen diamonds, from which the coins, colour and button state follow.
 * Each change goes through Choose, which redraws the panel. The exchange click spends the diamonds
 * and ends in OnPaid, or, when the player has too few, shows a dialog that can lead to the shop.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Turns any number of diamonds into coins, at the store's rate.</summary>
public sealed class ExchangePanel : Component
{
    private int diamonds = 1;

    public Text ExchangeNum = null!;
    public Text ExchangeGetNum = null!;
    public Text MyDiamondNum = null!;
    public Button DecreaseBtn = null!;
    public Color EnoughColor;
    public Color ShortColor;

    private int Coins => diamonds * DiamondExchange.CoinsPerDiamond;

    public void OnClickAddBtnCallBack() => Choose(diamonds + 1);

    public void OnClickDecreaseCallBack() => Choose(diamonds - 1);

    public void OnClickExchangeCallBack()
    {
        if (PlayerData.CanPay(GoodsType.Diamond, diamonds)) Exchange(diamonds, 1, new GoodsItemData(GoodsType.Coin, Coins), OnPaid);
        else Panels.ShowCommonDialog(CommonDialogEnum.DiamondTip, OnGoToShopStore, OnClickCloseCallBack);
    }

    public void OnGoToShopStore()
    {
        OnClickCloseCallBack();
        PlayerData.OnGoToShopStore(GoodsType.Diamond);
    }

    public void OnClickCloseCallBack() => Panels.HideUI(GameState.ExchangePanel);

    protected override void OnCreated() => Choose(1);

    private void Choose(int count)
    {
        // Never falls below 1. More than the player owns can be chosen; that only changes the
        // colour here, and the click checks again.
        diamonds = Math.Max(count, 1);
        (ExchangeNum.Text, ExchangeGetNum.Text) = (Texts.Number(diamonds), Texts.Number(Coins));
        MyDiamondNum.Text = Texts.Number(PlayerData.GetGoods(GoodsType.Diamond));
        MyDiamondNum.Color = PlayerData.CanPay(GoodsType.Diamond, diamonds) ? EnoughColor : ShortColor;
        // At 1 a further step down would only be raised back to 1.
        DecreaseBtn.Interactable = diamonds > 1;
    }

    private void OnPaid()
    {
        OstrelMgr.Instance.SendGamesCurrencyReport(3, 1, diamonds);
        OnClickCloseCallBack();
        // Coins is computed from diamonds at this moment, so the choice must not be reset before
        // this line.
        Fly([new GoodsItemData(GoodsType.Coin, Coins)]);
    }
}
