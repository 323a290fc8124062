namespace Brenvale.Game.Store;

/// <summary>The prizes in a gift pack; numbered on its own, unlike <c>GoodsType</c>.</summary>
public enum GiftPrizeItemType
{
    None = 0,
    Gold = 1,
    Tips = 2,
    Kit = 3,
    FortuneTicket = 4,
    FortuneDirect = 5,
    ClimbTowerTicket = 6, // keys of the running climb tower
    ClimbTowerFlop = 7, // tickets that flip a card at once
    DelayProp = 8,
    WorkShopTicket = 9,
    LostPieceTicket = 10,
    WorkShopFragment = 11,
    LostPieceFragment = 12,
    FortuneRelive = 13,
    Diamond = 15,
    CombosStar = 41,
    AutoFinishLevel = 72,
    ArenaTicket = 113,
    Photo = 164,
    Bag = 165,
    Book = 166,
    WorkShopFlower = 199,
}
