/*
 * Offers one of two diamond packs for a relive and then pays the relive's price. Success is
 * announced through RevivalPaid, to which FortuneReliveDialog listens to let the ride go on.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Sells the diamonds for a relive, and spends them on it.</summary>
public sealed class FortuneBuyDiamondDialog : MoneyDialog
{
    private const int SmallPack = 60;
    private const int LargePack = 210;
    private const decimal GenerousSum = 5.99m;

    protected override GameState State => GameState.FortuneBuyDiamondDialog;

    /// <param name="needDiamondNum">What the relive costs.</param>
    public void Init(int needDiamondNum)
    {
        // A price of 60 still fits the small pack. The large one is offered from 61 on, or at any
        // price once the player has spent 5.99 dollars.
        var isLarge = needDiamondNum > SmallPack || (decimal)PlayerPurchaseData.Instance.GetPaySumUSDValue() >= GenerousSum;
        Offer(isLarge ? PayProductEnum.Diamond_210 : PayProductEnum.Diamond_60, isLarge ? LargePack : SmallPack, true, PushScene.None);
        Report(null, () => Relive(needDiamondNum), null);
    }

    private static void Relive(int price) => new FortunePayment().PayDiamonds(
        price, ThinkingDiamondsConsumeScene.Diamond_FortuneReliverScene,
        FortuneManager.Instance.RevivalPaid.Raise);
}
