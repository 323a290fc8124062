namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>The models of the star challenge's complete floors.</summary>
    public List<int> starModels = [];
}
