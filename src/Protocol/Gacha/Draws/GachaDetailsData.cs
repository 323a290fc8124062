namespace Brenvale.Protocol;

/// <summary>What a gacha holds and how likely it is.</summary>
public sealed class GachaDetailsData
{
    public int activityId;
    public List<GachaDetailsItemData> hunchDescList = [];

    /// <summary>The chances of an ordinary draw; they add up to 100.</summary>
    public List<GachaOdds> odds = [];

    /// <summary>Every draw with a multiple of this number gives something missing.</summary>
    public int sureEvery;
}
