namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>1 when a fund has been bought.</summary>
    public int isBuy;

    /// <summary>1 when no fund is on sale.</summary>
    public int isRemove;
}
