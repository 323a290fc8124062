namespace Brenvale.Protocol;

/// <summary>The reply with the player's season.</summary>
public sealed class ArenaGloableMessageParse : MessageDataTemplate<ArenaGloableMessageData>;
