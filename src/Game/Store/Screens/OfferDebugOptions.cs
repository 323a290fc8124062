using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Arena;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Previews, until the game ends, what the arena, the workshop and the treasure hunt sell.</summary>
public sealed class OfferDebugOptions : IDebugOptions
{
    private const int SamplePriceTeam = 14451;

    public void PreviewArenaShop() => ArenaManager.Instance.arenaShopList =
    [
        ArenaRow(GoodsType.Charactor_UpLevel, 50),
        ArenaRow(GoodsType.Charactor_UpStar, 20),
        ArenaRow(GoodsType.Tip, 3),
        ArenaRow(GoodsType.LSKF_First_Piecev, 5, isOpen: false),
    ];

    public void ShowAnniversaryPack() => FestivalManager.Instance.ShowAnniversaryGiftPanel();

    public void ShowWorkshopKit() => new OffersPlayerSetup().TryOpen(GameState.BuyKitDialog);

    public void ShowHuntEnergy() => new OffersPlayerSetup().TryOpen(GameState.BuyEnergyDialog);

    /// <summary>The finish button of a level then offers a pack.</summary>
    public void SpendAutoFinishProps() =>
        PlayerData.CostGoods(GoodsType.AutoFinishLevel, PlayerData.GetGoods(GoodsType.AutoFinishLevel), _ => { });

    private static ArenaShopItemData ArenaRow(GoodsType goods, int count, bool isOpen = true) => new()
    {
        id = (int)goods,
        itemType = ArenaShopItemType.Goods,
        itemID = (int)goods,
        itemNum = count,
        itemPrice = SamplePriceTeam,
        totalBuyLimit = 10,
        isCanExchagne = isOpen,
    };
}
