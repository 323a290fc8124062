namespace Brenvale.Game.Shell;

/// <summary>What the content server says of the newest version.</summary>
internal sealed class VersionAnnouncement
{
    public int version;
    public bool forceupdate;
    public string? updateUrl;
}
