namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>The levels that the server paid when a round ended with unclaimed targets.</summary>
    public List<int> settledLevels = [];
}
