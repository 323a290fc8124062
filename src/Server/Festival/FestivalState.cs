namespace Brenvale.Server;

/// <summary>The stored state of a player in one festival.</summary>
internal sealed class FestivalState
{
    /// <summary>On how many days the player came.</summary>
    public int Days { get; set; }

    /// <summary>The diamonds that the player had ever spent when the festival started.</summary>
    public long SpentBefore { get; set; }

    public List<int> ClaimedTargets { get; set; } = [];

    public List<int> OpenedBags { get; set; } = [];

    public List<int> Tasks { get; set; } = [];

    /// <summary>Kits that the player has opened on the device.</summary>
    public List<int> OpenedKits { get; set; } = [];

    public List<int> ClaimedTasks { get; set; } = [];
}
