namespace Brenvale.Protocol;

/// <summary>The social account with which a device last played.</summary>
/// <param name="SocialId">The social account; empty when there is none.</param>
/// <param name="UserId">The account that it opens; 0 when there is none.</param>
/// <param name="UserData">That account's cloud save as the text of a JSON object.</param>
public sealed record LastAccountData(string SocialId, int UserId, string UserData);
