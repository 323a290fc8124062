/*
 * Decides which offers are visible, which of them greets the player, and what happens after a pack
 * is bought. Show is called with each redraw of the tab, Greet once after the server's first
 * accepted reply. OnClickPack remembers the two fragments on sale in a field, and FlyPack reads
 * them again when the purchase dialog closes. The leftover coins are told both from Greet and from
 * the tab's renewal.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What is offered beside the models: the whole kit, more tickets and fragments, and the VIP players' gift.</summary>
public sealed class WorkShopOffers : Component
{
    private const int PackTickets = 6;
    private const int PackDays = 14;
    private List<CBagItem> fragments = [];

    public SceneObject VipBtn = null!;
    public SceneObject KitBtn = null!;
    public SceneObject PackBtn = null!;

    /// <summary>Moves while the player has no ticket.</summary>
    public Tween PackIcon = null!;

    /// <summary>Bought fragments fly to the card in view.</summary>
    public WorkShopModelPages Pages = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    /// <summary>
    /// Needs exactly two fragments and fewer than 14 days left: 13 passes, 14 does not. If the data
    /// or the end is null, the comparison is false and there is no pack.
    /// </summary>
    private static bool HasPack => !Manager.IsFinished() && Manager.Data?.lastTwoFragment.Count == 2 && Manager.End?.Left.Days < PackDays;

    /// <summary>
    /// The ticket comes first and the fragments follow in their stored order, which matches the
    /// item counts in the dialog and the targets in FlyPack. Kinds without an icon are dropped.
    /// </summary>
    private IEnumerable<Sprite> PackPictures => fragments.Select(part => (GoodsType)part.itemId).Prepend(GoodsType.WorkShopTicket)
        .Select(RewardPicture.IconOf).OfType<Sprite>();

    public void Show()
    {
        KitBtn.SetActive(!Manager.IsFinished());
        VipBtn.SetActive(!Manager.IsFinished());
        PackBtn.SetActive(HasPack);
        PackIcon.Enabled = Manager.FreeTickets == 0;
    }

    /// <summary>Opens what the player has to see at once; false when there is nothing.</summary>
    public bool Greet()
    {
        // The order is the priority, and at most one thing opens per visit. Leftovers come before
        // the finished check, so they are told even when the workshop is over.
        if (TellOfLeftovers()) return true;
        if (Manager.IsFinished()) return false;
        if (VipGreeting.ShowGift(VipEnterType.WorkShop)) return true;
        // The pack opens by itself only for a player without free tickets, and not again while the
        // key stays set. The button still opens it at any time.
        if (!HasPack || Manager.FreeTickets > 0 || WorkShopKeys.PackOffered.IsSet) return false;
        WorkShopKeys.PackOffered.Set();
        OnClickPack();
        return true;
    }

    /// <summary>Shows the coins for leftover fragments; false when there are none to tell of.</summary>
    public bool TellOfLeftovers()
    {
        // The pattern lets only a positive amount through and names it coins.
        if (Manager.TakeLeftoverCoins() is not (> 0 and var coins)) return false;

        HomeUi.Open<WorkShopCompensationPanel>(GameState.WorkShopCompensationPanel, UIGroup.SECOND).OrNone()?.Show(coins);
        return true;
    }

    protected override void OnCreated() => this.Listen(PayMgr.Instance.SuccessDialogClosed, product =>
    {
        // Other purchases close the same dialog, so the product is compared before anything flies.
        if (product == PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.WorkShopSpeedUpPackageId)) FlyPack();
    });

    private void OnClickKit()
    {
        var product = PayMgr.Instance.GetProductIdEnumByProductId(Manager.GetCurrentProductId());
        var kit = Manager.GetLevelKitId();
        // A kit without data falls back to the name of the activity.
        var name = PlayerDataManager.Instance.GetKitDataById((Kit)kit)?.KitNameID ?? Manager.GetActivityLanguageId();
        HomeUi.Open<BuyKitDialog>(GameState.BuyKitDialog, UIGroup.SECOND).OrNone()?.Init(product, kit, name, name);
    }

    private void OnClickPack()
    {
        if (Manager.Data?.lastTwoFragment is not [var first, var second]) return;
        // Must be set before the dialog data is built, because PackPictures reads this field.
        fragments = [first, second];
        UIManager.Instance.ShowCommonBuy(new CommonBuyData
        {
            FirstItemCount = PackTickets,
            SecondItemCount = first.itemNum,
            ThirdItemCount = second.itemNum,
            BuyItem = PayProductEnum.WorkShopSpeedUpPackageId,
            Title = Texts.Get(TextId.SpeedUpPack),
            SpArr = [.. PackPictures],
        });
    }

    /// <summary>Lets the bought tickets and fragments fly to their counters.</summary>
    private void FlyPack()
    {
        // The list is empty until the pack has been opened from here, and without the strip there
        // is no target for the tickets; in both cases nothing flies.
        if (fragments.Count == 0 || Manager.TopInfo.OrNone() is not { } strip) return;
        UIManager.Instance.ShowAnimation(
            [CommonAnimationType.WorkShopTicket, CommonAnimationType.WorkShopFrag01, CommonAnimationType.WorkShopFrag02],
            [strip.TicketIcon.Owner.Position, .. fragments.Select(part => Pages.CounterOf(part.itemId))],
            spArr: [.. PackPictures]);
    }
}
