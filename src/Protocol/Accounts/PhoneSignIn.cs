namespace Brenvale.Protocol;

/// <summary>Signs a device in to a phone number with the code that was sent there.</summary>
public sealed record PhoneSignIn(string DeviceId, string PhoneNumber, string Code);
