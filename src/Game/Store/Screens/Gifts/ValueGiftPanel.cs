/*
 * Asks the gift manager which kit the pack holds, then shows its picture, name and levels beside
 * the goods. The price is set by the last call, which names a product and an order id.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the value pack: a whole kit and some goods.</summary>
public sealed class ValueGiftPanel : GiftBaseDialog
{
    public Text KitTitle = null!;
    public Text Names = null!;
    public ModelPicture KitImage = null!;

    protected override GameState State => GameState.ValueGiftPanel;

    protected override void OnStart()
    {
        var kit = GiftManager.Instance.GetValueGiftPackageKit();
        KitImage.Show(kit);
        KitTitle.Text = KitName(kit);
        // Level names are cleaned by ReplaceSpace one by one, before the separators with their own
        // spaces are added.
        Names.Text = string.Join(" · ",
            PlayerData.GetKitLevelList(kit).Select(level => U2Utils.ReplaceSpace(LevelName((PuzzleName)level))));
        Rewards.Show(ReturnGiftType.ValueGifgPackage);
        Offer(PayProductEnum.ValueGiftSourcePricePackageId_SavileStreet, ProductOrderID.ValueGiftSourcePricePackageId);
    }
}
