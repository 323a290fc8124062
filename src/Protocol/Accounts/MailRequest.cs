namespace Brenvale.Protocol;

/// <summary>Asks for the player's mails.</summary>
/// <param name="Language">The number of the player's language.</param>
public sealed record MailRequest(int Language);
