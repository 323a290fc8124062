/*
 * Maps purchases and claims in the store to the scene numbers that go out with a request as
 * GoodsScenes. Fixed scenes are properties; AdShop and Item choose the diamond scene by the goods,
 * and give 0 where no case matches.
 */
using Brenvale.Game.Kits;
using static Brenvale.Game.Kits.ThinkingDiamondsConsumeScene;

namespace Brenvale.Game.Store;

/// <summary>Under which scenes the store reports changes of goods.</summary>
internal static class StoreScenes
{
    public static GoodsScenes VideoCoins { get; } = new((int)ThinkingCoinsProductScene.Coins_WatchAdGet);

    public static GoodsScenes AdTickets { get; } = new(Diamonds: (int)Diamond_BuyAdsTicket);

    public static GoodsScenes ShopRow { get; } = new((int)ThinkingCoinsConsumeScene.Coins_Props);

    public static GoodsScenes AdShop(GoodsType claimed) => new(Diamonds: claimed switch
    {
        GoodsType.Charactor_UpStar => (int)Diamond_StoreAdBook,
        GoodsType.Charactor_UpLevel => (int)Diamond_StoreAdBag,
        _ => 0,
    });

    public static GoodsScenes Item(int itemId, BuyPropItemType place) => new(Diamonds: (int)DiamondsFor((GoodsType)itemId, place));

    /// <summary>
    /// For the first three tower props the place decides: AttributeTowerProps2 gives
    /// Diamond_AttriTowerItem2 in AttributeTower and 0 for None. AttributeTowerProps4 and
    /// ChampionShips_Props1 have one scene each, so their place is ignored.
    /// </summary>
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
