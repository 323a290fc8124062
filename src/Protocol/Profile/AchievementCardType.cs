/*
 * Tells what the numbers of a PlayerCardInfo count, such as cities, characters or pets. The values
 * are explicit, so reordering members changes none.
 */
namespace Brenvale.Protocol;

/// <summary>What an achievement card counts.</summary>
public enum AchievementCardType
{
    None = 0,
    AllCityComplete = 1,
    FirstWorldCityComplete = 2,
    SecondWorldCityComplete = 3,
    CharactorUnlock = 4,
    SrCharactorUnlock = 5,
    SsrCharactorUnlock = 6,
    HeteroCharactorUnlock = 7,
    KitComplete = 8,
    PetUnlock = 9,
    TreeTotalLevel = 10,
    ArenaTier = 11,
    TowerMaxLayer = 12,
    HomeMaxLevel = 13,
    FurnitureUnlock = 14,
}
