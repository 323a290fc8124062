namespace Brenvale.Server;

/// <summary>The stored state of a player's festival.</summary>
internal sealed class FestivalState
{
    /// <summary>The days of this festival on which the player came, up to <see cref="LastDay"/>.</summary>
    public int Days { get; set; }

    public int LastDay { get; set; }

    /// <summary>The diamonds that the player had ever spent when the festival started.</summary>
    public long SpentBefore { get; set; }

    public List<int> ClaimedTargets { get; set; } = [];

    public List<int> OpenedBags { get; set; } = [];

    /// <summary>The tasks of this festival.</summary>
    public List<int> Tasks { get; set; } = [];

    /// <summary>Kits that the player has opened on the device.</summary>
    public List<int> OpenedKits { get; set; } = [];

    public List<int> ClaimedTasks { get; set; } = [];

    /// <summary>The levels, heads, frames and cards of all festivals.</summary>
    public List<Protocol.SpringRewardItemData> Won { get; set; } = [];
}
