namespace Brenvale.Protocol;

/// <summary>The reply with the kits whose models would do better.</summary>
public sealed class ArenaChangeModelData : MessageDataTemplate<List<int>>;
