/*
 * Keys the pools in PoolManager, and is stamped on the objects a pool makes so that returns find
 * it.
 */
namespace Brenvale.Game.Framework;

/// <summary>The pools of scene objects.</summary>
public enum PoolName
{
    NONE = -1,
    CityItem = 0,
    kitShowItemProxy = 1,
    kitShowItemActivityProxy = 2,
    AchievementItemProxy = 3,
    BroadCast_Accumulative_Pay = 4,
    BroadCast_CombosPop = 5,
    SecondWorld_CombosPop = 6,
    PlayerHead = 7,
    PlayerHeadBg = 8,
    PlayerCard = 9,
    CharacterItem = 10,
}
