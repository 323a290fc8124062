namespace Brenvale.Game.Framework;

/// <summary>Where a stored value lives, and whom it belongs to.</summary>
public enum KeyStore
{
    /// <summary>In the cloud save, which follows the account to every device.</summary>
    Synced,

    /// <summary>On this device only, and of the account: another account neither sees nor changes it.</summary>
    Account,

    /// <summary>On this device, whoever plays.</summary>
    Device,
}
