namespace Brenvale.Game.Player;

/// <summary>Where a stored value lives.</summary>
internal enum KeyStore
{
    /// <summary>In the user data and the cloud save: it follows the account.</summary>
    Synced,

    /// <summary>In the user data of this device only.</summary>
    Local,

    /// <summary>In the device's settings.</summary>
    Device,
}
