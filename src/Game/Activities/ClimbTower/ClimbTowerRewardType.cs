namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a flipped card shows in the fragment climb tower.</summary>
public enum ClimbTowerRewardType
{
    NONE = 0, // no card drawn
    FRAGMENT = 1, // a level whose second card is still hidden
    LEVEL = 2, // the second card of a level: the level is won
    OHTER = 3, // the bomb
    CHARACTERFRAGMENT = 4,
    COIN = 5,
}
