namespace Brenvale.Protocol;

/// <summary>Names a social account.</summary>
public sealed record SocialAccount(AccountKind Kind, string SocialId);
