namespace Brenvale.Server;

/// <summary>One day's tasks of one kind.</summary>
internal sealed class MysteryDay
{
    public List<int> Done { get; set; } = [];

    /// <summary>The characters who have gone.</summary>
    public List<int> Sent { get; set; } = [];
}
