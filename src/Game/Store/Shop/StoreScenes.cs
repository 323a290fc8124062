using Brenvale.Game.Kits;
using static Brenvale.Game.Kits.ThinkingDiamondsConsumeScene;

namespace Brenvale.Game.Store;

/// <summary>Under which analytics scene the store reports a change of each kind of goods; 0 is none.</summary>
internal static class StoreScenes
{
    public static int VideoCoins(GoodsType type) => type == GoodsType.Coin ? (int)ThinkingCoinsProductScene.Coins_WatchAdGet : 0;

    public static int AdTickets(GoodsType type) => type == GoodsType.Diamond ? (int)Diamond_BuyAdsTicket : 0;

    public static int ShopRow(GoodsType type) => type == GoodsType.Coin ? (int)ThinkingCoinsConsumeScene.Coins_Props : 0;

    public static int AdShop(GoodsType type, GoodsType claimed) => (type, claimed) switch
    {
        (GoodsType.Diamond, GoodsType.Charactor_UpStar) => (int)Diamond_StoreAdBook,
        (GoodsType.Diamond, GoodsType.Charactor_UpLevel) => (int)Diamond_StoreAdBag,
        _ => 0,
    };

    public static int Item(GoodsType type, int itemId, BuyPropItemType place) =>
        type == GoodsType.Diamond ? (int)DiamondsFor((GoodsType)itemId, place) : 0;

    private static ThinkingDiamondsConsumeScene DiamondsFor(GoodsType item, BuyPropItemType place) => (item, place) switch
    {
        (GoodsType.AttributeTowerProps1, BuyPropItemType.Championships) => Diamond_ChampionshipsBuyItem1,
        (GoodsType.AttributeTowerProps2, BuyPropItemType.Championships) => Diamond_ChampionshipsBuyItem2,
        (GoodsType.AttributeTowerProps3, BuyPropItemType.Championships) => Diamond_ChampionshipsBuyItem3,
        (GoodsType.AttributeTowerProps1, BuyPropItemType.AttributeTower) => Diamond_AttriTowerItem1,
        (GoodsType.AttributeTowerProps2, BuyPropItemType.AttributeTower) => Diamond_AttriTowerItem2,
        (GoodsType.AttributeTowerProps3, BuyPropItemType.AttributeTower) => Diamond_AttriTowerItem3,
        (GoodsType.AttributeTowerProps4, _) => Diamond_ChampionshipsBuyItem4,
        (GoodsType.ChampionShips_Props1, _) => Diamond_ChampionshipsBuyItem5,
        _ => 0,
    };
}
