namespace Brenvale.Game.Activities.Fortune;

/// <summary>The wheel that is up, as it is stored.</summary>
internal sealed class TurnTableData
{
    /// <summary>The teams of items in its three parts; the first spins win from the first one.</summary>
    public List<int> Teams = [];

    /// <summary>All items in their order around the wheel.</summary>
    public List<int> Order = [];

    public List<int> Taken = [];
}
