namespace Brenvale.Game.Player;

/// <summary>Where goods were gained, as the server is told.</summary>
public enum GoodsProductSynScene
{
    NONE = -1,
    Coins_DiamondExchange_1 = 1,
    Coins_DiamondExchange_2 = 2,
    Coins_DiamondExchange_3 = 3,
    Coins_DiamondExchange_4 = 4,
    Coins_LevelShare = 5,
    Coins_Sign = 6,
    Tips_Vip = 100,
    Tips_Diamond_0 = 101,
    Tips_Diamond_1 = 102,
    Delay_Diamond_0 = 200,
    Delay_Diamond_1 = 201,
}
