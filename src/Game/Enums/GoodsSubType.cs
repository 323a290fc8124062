namespace Brenvale.Game.Enums;

/// <summary>The families of goods.</summary>
public enum GoodsSubType
{
    None = 0,
    Base_Token = 1,
    Activity_Token = 2,
    HeadBg = 3,
    HeadFrame = 4,
    Achieve = 5,
    Charactor_Piece = 6,
    Common_Material = 7,
    SelfSelectBag = 8,
    Pet_Piece = 9,
    RemoveAd = 10,
    Furntinue_Draw = 11, // drawings of furniture
    PersonalCardBg = 12,
    Home_Sky = 13,
    Common_Buffer = 14,
    Home_Decorate = 15,
    ChampShip_Box = 16,
    SmallHouse_Draw = 17, // drawings for the small house
    SmallHouse_GroundBase = 18,
}
