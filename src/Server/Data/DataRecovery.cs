namespace Brenvale.Server;

/// <summary>What the server had to do because its database was damaged or missing at the start.</summary>
public enum DataRecovery
{
    None,

    /// <summary>It went back to the last good copy.</summary>
    RestoredBackup,

    /// <summary>There was no good copy either.</summary>
    StartedEmpty,
}
