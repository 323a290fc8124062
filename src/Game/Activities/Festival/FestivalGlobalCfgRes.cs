using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The reply with the player's state in the festival.</summary>
public sealed class FestivalGlobalCfgRes : MessageDataTemplate<FestivalConfigData>;
