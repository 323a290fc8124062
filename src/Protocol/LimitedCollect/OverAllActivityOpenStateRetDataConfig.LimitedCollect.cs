namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>The levels that the server paid when a round ended with unclaimed targets.</summary>
    public List<int> settledLevels = [];

    /// <summary>The collection's tokens, which the end and the start of a round change.</summary>
    public int collectTokens;
}
