namespace Brenvale.Game.Activities.Anniversary;

/// <summary>Where the anniversary was opened from.</summary>
public enum ShowAnniversaryFromUIType
{
    FROM_DEFAULT = 0,
    FROM_KitInfoPanel = 1,
    FROM_KitItem = 2,
    FROM_MyWorld = 3,
    FROM_MainUI = 4,
    FROM_ARENA = 5,
    FROM_AchievementCharactorPopPanel = 6,
}
