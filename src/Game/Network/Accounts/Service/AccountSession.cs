namespace Brenvale.Game.Network;

/// <summary>A login that the account service has given out.</summary>
internal sealed record AccountSession(int UserId, string Token);
