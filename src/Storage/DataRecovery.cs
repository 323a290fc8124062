namespace Brenvale.Storage;

/// <summary>What had to be done because a database was damaged or missing when it was opened.</summary>
public enum DataRecovery
{
    None,

    /// <summary>There was none, nor a copy: usually a first start.</summary>
    Created,

    /// <summary>It went back to the last good copy.</summary>
    RestoredBackup,

    /// <summary>There was no good copy either.</summary>
    StartedEmpty,
}
