namespace Brenvale.Protocol;

/// <summary>Asks for the account of this device, or for that of a social account to which the device has signed in.</summary>
/// <param name="DeviceId">A long random text that the device made once; whoever knows it can open the device's account.</param>
/// <param name="Kind">The kind of login.</param>
/// <param name="SocialId">The social account; empty for a device login.</param>
public sealed record LoginRequest(string DeviceId, AccountKind Kind, string SocialId = "");
