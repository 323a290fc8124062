namespace Brenvale.Game.Puzzle;

/// <summary>How far a video or purchase in a climb-tower level has got, as the analytics event "ad_request" numbers it.</summary>
internal enum TowerAdStep
{
    Begun = 7,
    PlayedOn = 9,
    PropUsed = 10,
}
