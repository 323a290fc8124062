using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's small house.</summary>
internal sealed class RoomState
{
    /// <summary>The ids of the models and floors that were made.</summary>
    public HashSet<int> Made { get; set; } = [RoomDesign.FirstFloor];

    public int Floor { get; set; } = RoomDesign.FirstFloor;

    /// <summary>All that stands in the room, the floor first.</summary>
    public List<SmallHouseSetModelPoint> Points { get; set; } = [];

    /// <summary>How many placements there ever were; their names follow from it.</summary>
    public int Placements { get; set; }

    /// <summary>1 when the room is the player's world.</summary>
    public int Shown { get; set; }
}
