/*
 * Names the places the gacha can be opened from; a variable left unset reads as FROM_DEFAULT,
 * which is zero.
 */
namespace Brenvale.Game.Activities.Gacha;

/// <summary>Where the gacha was opened from.</summary>
public enum ShowGachaFromUIType
{
    FROM_DEFAULT = 0,
    FROM_BottomPanel = 1,
    FROM_KitInfoPanel = 2,
    FROM_KitItem = 3,
    FROM_AchievementCharactorPopPanel = 4,
    FROM_MyWorld = 5,
    FROM_MainUI = 6,
    From_AnniversaryMainPanel = 7,
    From_FestivalCollectTask = 8,
}
