namespace Brenvale.Protocol;

/// <summary>The part of the mystery tasks: what opens them, and how many are done.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    public int secretOpenVersion;
    public int secretCityId;
    public int secretLevelId;
    public int secretExpCompleNum;
    public int secretStarCompleNum;
}
