namespace Brenvale.Protocol;

/// <summary>Another opponent for the waiting match.</summary>
public sealed class ArenaSwitchOpponentData
{
    public ArenaBaseData? opponent;

    /// <summary>How often the opponent was changed in this match.</summary>
    public int switchOpponentTime;
}
