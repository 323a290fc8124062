/*
 * Hands the caller's product, amount and callbacks to the base dialog, which does the selling;
 * PushScene.None ties the sale to no offer place.
 */
namespace Brenvale.Game.Store;

/// <summary>Sells coins for money.</summary>
public sealed class BuyCoinByMoneyDialog : MoneyDialog
{
    protected override GameState State => GameState.BuyCoinByMoneyDialog;

    public void Init(
        Action? buyCallBack = null,
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PayProductEnum payProduct = 0,
        int buyNum = 0,
        bool isShowTitle = true)
    {
        Offer(payProduct, buyNum, isShowTitle, PushScene.None);
        Report(buyCallBack, buySuccessCallBack, closeCallBack);
    }
}
