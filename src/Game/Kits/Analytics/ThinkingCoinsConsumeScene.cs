/*
 * Gives each use of coins a fixed number for reports. The values are explicit and have gaps, so a
 * new member needs a number not used here, and changing an old one would alter what earlier
 * records mean.
 */
namespace Brenvale.Game.Kits;

/// <summary>What coins were spent on, for analytics and the server.</summary>
public enum ThinkingCoinsConsumeScene
{
    Coins_ClimberTicketScene = 2,
    Coins_DelayScene = 4,
    Coins_ChangeNameScene = 5,
    Coins_ClimberReliverScene = 7,
    Coins_FortuneExchangeScene = 11,
    Coins_ArenaChangeEmScene = 13,
    Coins_BuyCharactorScene = 14,
    Coins_WorkShopTicket = 16,
    Coins_BuyLevelSceneTheme = 17,
    Coins_GraffitiRoomScene = 20,
    Coins_CombosResultGift = 21,
    Coins_CombosBuyStar = 27,
    Coins_CharactorUpLevel = 28,
    Coins_CharactorUpStar = 29,
    Coins_CharactorUpSubStar = 30,
    Coins_DailyGachaBuyScene = 32,
    Coins_TurnTableScene = 33,
    Coins_Props = 37,
    Coins_LimitedTimeBuyRole = 38,
    Coins_BuyRole = 39,
    Coins_BuyPetGift = 41,
    Coins_AdventureBuyDice = 44,
    Coins_AdventureGift = 45,
    Coins_AdventBuyTurnTable = 46,
}
