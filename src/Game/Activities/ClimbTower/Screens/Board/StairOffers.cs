/*
 * Runs the buttons beside a tower's board and opens what they offer. Show sets which of them are
 * visible and whether the VIP icon moves, and runs again when a VIP pack is received. The pack
 * button needs a product: a world tour has a fixed one, while other towers take theirs from the
 * products pushed to the player's hierarchy. StairGreetings calls GreetVip, which relies on the
 * VIP button's visibility, so Show has to come first.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What is offered beside a board: the whole kit, a pack that speeds the climb up, and the VIP players' gift.</summary>
public sealed class StairOffers : TowerPanel
{
    private const PushScene Scene = PushScene.ClimbTowerFrament_BuySpeedGift;

    public SceneObject KitBtn = null!;
    public SceneObject PackBtn = null!;
    public SceneObject VipBtn = null!;

    /// <summary>Moves until the player is a VIP and has taken the gift.</summary>
    public Tween VipIcon = null!;

    private static Sprite? TicketIcon =>
        Resources.Load<Sprite>("TextureUI/A_ActivityCommon/ActivityCommon/icon_fanpaijuan.png");

    /// <summary>
    /// A world tour skips the search for pushed products, as its pack doesn't come from there.
    /// </summary>
    private bool HasPack => Tower.IsShowSpeedUpPackage() && (IsWorldTour || PlayerHierarchyHelper.GetPushProducts(Scene).Count > 0);

    protected override void OnStart() => this.Listen(ActivityVipGifts.Instance.PackReceived, _ => Show());

    internal void Show()
    {
        KitBtn.SetActive(!Tower.IsFinished());
        PackBtn.SetActive(HasPack);
        VipBtn.SetActive(!Tower.IsFinished());
        VipIcon.Enabled = !OverAllActivityBase.IsVip || VipGreeting.HasGift(Tower.VipType);
    }

    /// <summary>Opens the VIP players' gift until they have taken it; false when nothing has opened.</summary>
    internal bool GreetVip() => !Tower.IsFinished() && VipBtn.ActiveSelf && VipGreeting.ShowGift(Tower.VipType);

    private void OnClickKit() => Open(Screens.Kit);

    private void OnClickVip() => Ui.ShowActivityVip(Tower.VipType);

    private void OnClickPack()
    {
        var product = IsWorldTour ? PayProductEnum.ClimbTowerAroundWorldSpeedUpPackageId : Push();
        // The amounts stand in the order of the icons in SpArr: keys, delays, tickets. The last
        // case also serves the world tour's pack, which shows 2, 8 and 3.
        var (keys, delays, tickets) = product switch
        {
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId2 => (4, 8, 6),
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId0 => (2, 3, 1),
            _ => (2, 8, 3),
        };
        Ui.ShowCommonBuy(new CommonBuyData
        {
            FirstItemCount = keys,
            SecondItemCount = delays,
            ThirdItemCount = tickets,
            BuyItem = product,
            Title = Texts.Get(TextId.SpeedUpPack),
            SpArr = [Resources.Load<Sprite>("icons/key"), RewardPicture.IconOf(GoodsType.Delay), TicketIcon],
            FinishAction = () =>
            {
                // Only a pushed pack is told to ProductPush as bought, under the scene it was
                // found with.
                if (!IsWorldTour) ProductPush.BuySuccessProductItem(PayMgr.Instance.GetProductIdByProductIdEnum(product), Scene);
            },
        });
    }

    /// <summary>
    /// Without a matching offer the smallest pack is sold, with 2 keys, 3 delays and 1 ticket.
    /// </summary>
    private static PayProductEnum Push() =>
        ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), Scene) is { } offer
            ? PayMgr.Instance.GetProductIdEnumByProductId(offer.ProductId)
            : PayProductEnum.ClimbTowerCommonSpeedUpPackageId0;
}
