/*
 * Names the place for which GuideHelper is asked what guide is due, as AchievementPanel does with
 * AchievementUI.
 */
namespace Brenvale.Game.Progress;

/// <summary>The screens on which a guide can start.</summary>
public enum GuideAllScene
{
    Any = -1,
    /// <summary>
    /// As 0, this is the value of a field that was not set.
    /// </summary>
    None = 0,
    InLevel = 1,
    LevelResultUI = 2,
    MyWorldUI = 3,
    FirstWorldUI = 4,
    SecondWorldUI = 5,
    CategoryKitUI = 6,
    ExploreUI = 7,
    CharacterUI = 8,
    AchievementUI = 9,
    BeforeLevelUI = 10,
    Other = 11,
    ActivityUI = 12,
    KitUI = 13,
    ArenaUI = 14,
    SecondWorldLevelResultUI = 15,
    WorldChoiceUI = 16,
    TowerMainUI = 17,
    PetHomeGiftUI = 18,
    PetHomeMainUi = 19,
    TowerSelectUI = 20,
}
