namespace Brenvale.Game.Puzzle;

/// <summary>What was asked for in a climb-tower level, as the analytics event "ad_request" numbers it.</summary>
internal enum TowerAdType
{
    Time = 1,
    Tip = 6,
    Purchase = 7,
    Help = 9,
}
