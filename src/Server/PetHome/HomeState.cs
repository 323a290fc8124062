using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's pet home.</summary>
internal sealed class HomeState
{
    /// <summary>Set when the home is first asked for.</summary>
    public bool IsFounded { get; set; }

    public int Experience { get; set; }

    /// <summary>How often tokens were collected.</summary>
    public int Collections { get; set; }

    public HashSet<int> OpenAreas { get; set; } = [];

    /// <summary>The levels whose rewards were taken.</summary>
    public HashSet<int> TakenRewards { get; set; } = [];

    /// <summary>By their numbers.</summary>
    public Dictionary<int, HomePlace> Places { get; set; } = [];

    /// <summary>By the pets' numbers.</summary>
    public Dictionary<int, PetVisit> Visits { get; set; } = [];

    /// <summary>The furniture that was made.</summary>
    public HashSet<int> Made { get; set; } = [];

    /// <summary>What stands on the build points.</summary>
    public Dictionary<int, int> Furniture { get; set; } = [];

    public int Sky { get; set; } = HomeDesign.FirstSky;

    public List<DecorateServerPoint> Decorations { get; set; } = [];

    /// <summary>How many placements there ever were; their names follow from it.</summary>
    public int Placements { get; set; }
}
