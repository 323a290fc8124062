namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>The festival's whole state.</summary>
    public FestivalConfigData? festival;
}
