namespace Brenvale.Server;

internal sealed class ResidentRules
{
    public int Seed { get; set; }

    /// <summary>Add new residents at the end: the place in the list decides who a resident is.</summary>
    public List<ResidentRule> Residents { get; set; } = [];
}
