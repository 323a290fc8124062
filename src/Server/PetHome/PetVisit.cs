namespace Brenvale.Server;

/// <summary>What a pet does for its owner besides its search.</summary>
internal sealed class PetVisit
{
    /// <summary>When it has found the next thing, if it is at home.</summary>
    public DateTimeOffset NextEvent { get; set; }

    public int Gifts { get; set; }
}
