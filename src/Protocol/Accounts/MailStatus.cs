namespace Brenvale.Protocol;

/// <summary>Moves mails to a new state.</summary>
/// <param name="ids">The mails' numbers, joined by ",".</param>
/// <param name="status">Their new state.</param>
public sealed record MailStatus(string ids, RemoteMessageState status);
