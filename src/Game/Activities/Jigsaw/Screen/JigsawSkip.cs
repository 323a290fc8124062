/*
 * Sells the solution of the current jigsaw for diamonds. Skip asks the question, OnClickYesSkip
 * checks the balance and sends the payment, and OnPaid has the panel solve the jigsaw once the
 * payment succeeded. With too few diamonds a purchase is offered instead, and its end leads back
 * to Skip, so the player confirms the price again.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Solves the jigsaw for diamonds, and sells these to a player who has too few.</summary>
public sealed class JigsawSkip : Component
{
    private const int BusinessType = 9;
    private const int ReportScene = 18;
    /// <summary>
    /// True from the request until its answer; a second yes in between is ignored, so that the
    /// price is not charged twice.
    /// </summary>
    private bool isPaying;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static int Price => JigsawPuzzleManager.SkipLevelNeedCrystal;

    /// <summary>
    /// Looked up through the owners above, so this component has to sit beneath the jigsaw panel.
    /// </summary>
    private JigsawPuzzlePanel Panel => Owner.GetAbove<JigsawPuzzlePanel>()!;

    private void Skip()
    {
        var question = Texts.Get(TextId.JigsawSkip, Price);
        var owned = $"{Texts.Get(TextId.DiamondsOwned)}{Texts.Number(Player.GetGoods(GoodsType.Diamond))}";
        HomeUi.Ask($"{question}\n{owned}", OnClickYesSkip, height: 120);
    }

    private void OnClickYesSkip()
    {
        if (isPaying) return;
        if (!Player.CanPay(GoodsType.Diamond, Price))
        {
            ShowBuyDiamond();
            return;
        }

        SetPaying(true);
        Player.CostGoods(GoodsType.Diamond, Price, OnPaid, BusinessType);
    }

    private void OnPaid(CostGoodsCallBackData result)
    {
        if (IsDestroyed) return;
        // The shield is lifted before the result is looked at, so that a failed payment leaves the
        // screen usable.
        SetPaying(false);
        if (!result.IsPaid) return;
        OstrelMgr.Instance.SendGamesCurrencyReport(ReportScene, (int)GoodsType.Diamond, Price);
        OstrelMgr.Instance.SendAfData("event_jigsaw_skip", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_jigsaw_skip, Price);
        Panel.SolveAtOnce();
    }

    /// <summary>Offers a pack of diamonds; afterwards the question comes back.</summary>
    private void ShowBuyDiamond()
    {
        var offer = PlayerPurchaseData.Instance.GetInAppPurchaseStr(InAppPurchaseType.jigsawSkipBuyDiamond);
        // One flag picks both the product and the number shown, which keeps them in step: 60 for
        // the small pack, 210 for any other offer.
        var isSmall = offer == ProductOrderID.ProductDiamonds1;
        UIManager.Instance.ShowCommonBuy(new CommonBuyData
        {
            BuyItem = isSmall ? PayProductEnum.Diamond_60 : PayProductEnum.Diamond_210,
            Title = Texts.Get(TextId.JigsawDiamonds),
            FirstItemCount = isSmall ? 60 : 210,
            SpArr = [OfferUi.IconOf(GoodsType.Diamond)],
            FinishAction = Skip,
        });
    }

    private void SetPaying(bool value)
    {
        isPaying = value;
        Panel.SetBusy(value);
    }
}
