namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>The whole state of the arena's celebration.</summary>
    public AnniversaryConfigData? celebration;
}
