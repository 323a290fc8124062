using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's garden.</summary>
internal sealed class GardenState
{
    /// <summary>The levels of the reached properties.</summary>
    public Dictionary<CTreeMainPropertiesType, int> Levels { get; set; } = [];

    /// <summary>Null between two runs.</summary>
    public GardenRun? Run { get; set; }

    /// <summary>The next run can start then.</summary>
    public DateTimeOffset CoolingEnd { get; set; }

    /// <summary>The first run and the first pick belong to the guide.</summary>
    public bool HasPicked { get; set; }
}
