namespace Brenvale.Protocol;

/// <summary>Asks that a social account open the player's account.</summary>
/// <param name="Kind">The kind of social account.</param>
/// <param name="SocialId">The social account; the device must have signed in to it.</param>
/// <param name="Replace">Bind even when the social account opens another save so far.</param>
public sealed record BindRequest(AccountKind Kind, string SocialId, bool Replace = false);
