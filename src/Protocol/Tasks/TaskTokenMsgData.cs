namespace Brenvale.Protocol;

/// <summary>The state of one token exchange.</summary>
public sealed record TaskTokenMsgData(int id, int status);
