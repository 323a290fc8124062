namespace Brenvale.Protocol;

/// <summary>One mail of a player.</summary>
/// <param name="id">The mail's number, as text.</param>
/// <param name="status">A <see cref="RemoteMessageState"/>.</param>
/// <param name="message">What the mail says and holds, as the text of a JSON object.</param>
public sealed record MailEntry(string id, RemoteMessageState status, string message);
