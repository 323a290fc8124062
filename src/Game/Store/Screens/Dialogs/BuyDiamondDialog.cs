/*
 * Passes the offer and callbacks to the base dialog, then picks the picture by amount and, on
 * request, moves itself to the front.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Sells diamonds for money.</summary>
public sealed class BuyDiamondDialog : MoneyDialog
{
    /// <summary>The least diamonds for each picture of a pile.</summary>
    private static readonly int[] Piles = [0, 150, 300, 700, 1100, 1500, 2500, 3600];

    protected override GameState State => GameState.BuyDiamondDialog;

    public void Init(
        Action? buyCallBack = null,
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PayProductEnum payProduct = 0,
        int buyNum = 0,
        bool isShowTitle = true,
        PushScene pushScene = PushScene.None,
        bool isChangeZOrder = false)
    {
        Offer(payProduct, buyNum, isShowTitle, pushScene);
        Report(buyCallBack, buySuccessCallBack, closeCallBack);
        // Counts the thresholds that buyNum reaches: 299 reaches 0 and 150 and loads diamonds2,
        // 300 loads diamonds3. A further threshold needs a further picture.
        Picture.Sprite = Resources.Load<Sprite>($"store/diamonds{Piles.Count(least => buyNum >= least)}");
        if (isChangeZOrder) Owner.MoveToFront();
    }
}
