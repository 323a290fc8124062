namespace Brenvale.Protocol;

/// <summary>The part of the Sky Tower.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    public List<TowerAchieve> towerAchieveList = [];
}
