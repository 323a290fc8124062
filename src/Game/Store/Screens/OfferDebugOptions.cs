using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Arena;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Previews, until the game ends, what the festival, the arena, the workshop and the treasure hunt sell.</summary>
public sealed class OfferDebugOptions : IDebugOptions
{
    private const int FestivalDays = 7;
    private const int SamplePriceTeam = 14451;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>Brings the kit pack to the gift entrance and a diamond card to the store.</summary>
    public void PreviewFestival()
    {
        Festival.End = Deadline.In(TimeSpan.FromDays(FestivalDays));
        Festival.configData = new() { giftType = [new() { id = 1, firstDiamond = 300, dailyDiamond = 60, totalDiamond = 660 }] };
        RefreshAllEntrances();
    }

    /// <summary>Shows limited gifts in the store instead of the diamond card.</summary>
    public void PreviewFestivalGifts()
    {
        PreviewFestival();
        Festival.SellsEventGifts = true;
        Festival.EventGifts =
        [
            new() { Id = 1, Cost = $"{(int)PayProductEnum.Anniversary2Pack}", Reward = 12101, CycleNumber = 1, Discounts = 60 },
            new() { Id = 2, Cost = $"{(int)GoodsType.Diamond},120", Reward = 12100, CycleNumber = 3 },
        ];
    }

    public void PreviewArenaShop() => ArenaManager.Instance.arenaShopList =
    [
        ArenaRow(GoodsType.Charactor_UpLevel, 50),
        ArenaRow(GoodsType.Charactor_UpStar, 20),
        ArenaRow(GoodsType.Tip, 3),
        ArenaRow(GoodsType.LSKF_First_Piecev, 5, isOpen: false),
    ];

    public void ShowAnniversaryPack()
    {
        PreviewFestival();
        Festival.ShowAnniversaryGiftPanel();
    }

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
