namespace Brenvale.Protocol;

/// <summary>The part of the Sky Tower.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    public List<TowerAchieve> towerAchieveList = [];

    /// <summary>The goods that the server paid for reached steps when a round ended.</summary>
    public List<CBagItem> settledRewards = [];
}
