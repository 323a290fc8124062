namespace Brenvale.Protocol;

/// <summary>Signs a device in to a social account that the server knows as a test identity.</summary>
public sealed record TestSignIn(string DeviceId, AccountKind Kind, string SocialId);
