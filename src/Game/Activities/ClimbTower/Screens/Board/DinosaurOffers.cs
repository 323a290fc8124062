/*
 * Keeps the three offer buttons in step with the event and the player's VIP state. OnStart listens
 * for closed purchase dialogs, subscription changes and activity answers, and each leads to
 * Refresh, which alone decides what is visible. The click handlers open the matching dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What is offered beside the dinosaur event's board: props, keys in its last days, and more time for VIP players.</summary>
public sealed class DinosaurOffers : StairPanel
{
    /// <summary>
    /// Set by ExplainPerk on every path, so a later subscription change does not repeat the dialog
    /// on this panel.
    /// </summary>
    private bool hasExplainedPerk;

    public SceneObject GiftBtn = null!;
    public SceneObject PackBtn = null!;
    public SceneObject VipBtn = null!;

    private static ClimbTowerFastFuriousActivityManager Dinosaurs => ClimbTowerFastFuriousActivityManager.Instance;

    private static bool IsVip => PlayerDataManager.Instance.IsVipInEffect();

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.SuccessDialogClosed, product =>
        {
            // Explains the perk after each month card purchase, even if it was explained before.
            if (product == ProductOrderID.MonthcCardPackageId) ExplainPerk();
            Refresh();
        });
        this.Listen(SubscriptionDataManager.Instance.StateChanged, _ =>
        {
            if (IsVip && !hasExplainedPerk) ExplainPerk();
            Refresh();
        });
        this.Listen(OverallActivityManager.Instance.StatesAnswered, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        GiftBtn.SetActive(Dinosaurs.IsFastFuriousGiftInIcon());
        // Needs fewer than 8 whole days left: 7 days and 23 hours shows the pack, exactly 8 days
        // hides it.
        PackBtn.SetActive(Dinosaurs.IsShowSpeedUpPackage());
        VipBtn.SetActive(PlayerDataManager.Instance.IsShowMonthCardInfo() || VipDataManager.Instance.IsShowMonthTakeEffect());
    }

    private void ExplainPerk()
    {
        hasExplainedPerk = true;
        Ui.ShowDialog(new(Texts.Get(TextId.VipTimePerk)) { Title = Texts.Get(TextId.VipName) });
    }

    private void OnClickGift() => Open(GameState.FastFuriousBuyGiftPanel);

    private void OnClickVip()
    {
        if (IsVip) ExplainPerk();
        else Open(GameState.VipTipsInfo);
    }

    private void OnClickPack()
    {
        // The offer depends on time and may have ended since the last refresh, so visibility is
        // updated before it decides whether to sell.
        Refresh();
        if (!PackBtn.ActiveSelf) return;
        // The pictures stand in the order of the counts: keys first, then delay items.
        Ui.ShowCommonBuy(new CommonBuyData
        {
            FirstItemCount = Dinosaurs.SpeedUpPackageTicketCount(),
            SecondItemCount = Dinosaurs.SpeedUpPackageDelayItemCount(),
            BuyItem = PayProductEnum.ClimbTowerTicket,
            Title = Texts.Get(TextId.SpeedUpPack),
            SpArr = [Resources.Load<Sprite>("icons/leaf"), RewardPicture.IconOf(GoodsType.Delay)],
            FinishAction = Refresh,
        });
    }
}
