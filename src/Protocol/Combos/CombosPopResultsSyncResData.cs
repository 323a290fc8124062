namespace Brenvale.Protocol;

/// <summary>The server's answer to the counts of a finished combo run.</summary>
public class CombosPopResultsSyncResData : MessageDataTemplate<CombosPopResultsSyncData>;
