/*
 * Tags a request for the arena's data with the screen that made it; FROM_DEFAULT is 0, so a value
 * nobody set reads as that one.
 */
namespace Brenvale.Game.Arena;

/// <summary>Which screen asked for the arena's data.</summary>
public enum RequestAreaGlobalDataSourceType
{
    FROM_DEFAULT = 0,
    FROM_BottomPanel = 1,
    FROM_KitInfoPanel = 2,
    FROM_KitItem = 3,
    FROM_AchievementCharactorPopPanel = 4,
    FROM_StorePanel = 5,
    FROM_CharacterHowToGetNeedKitDialog = 6,
    FROM_CharacterHowToGetNeedPieceDialog = 7,
    FROM_CharactersPanel = 8,
    FROM_AnniversaryPanel = 9,
    FROM_FestivalCollectTask = 10,
    FROM_DailyGacha = 11,
}
