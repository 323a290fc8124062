/*
 * Numbers the sources of diamonds apart from the coin scenes: 29 is Diamonds_TurnTable here but
 * Coins_CharactorUpStar there.
 */
namespace Brenvale.Game.Kits;

/// <summary>What diamonds were gained by, for analytics.</summary>
public enum ThinkingDiamondsProductScene
{
    Diamonds_MessageBox = 6,
    Diamonds_WelfareActivity = 20,
    Diamonds_CityAchievementScene = 25,
    Diamonds_SysAchievementScene = 26,
    Diamonds_ArenaReward = 27,
    Diamonds_TurnTable = 29,
    Diamonds_CharacterLottery = 31,
    Diamonds_AdventureTurnTable = 37,
}
