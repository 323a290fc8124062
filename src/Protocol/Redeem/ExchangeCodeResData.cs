namespace Brenvale.Protocol;

/// <summary>What a code gave, and the player's new counts.</summary>
public class ExchangeCodeResData : IGoodsTotals
{
    public List<CDKReward> rewardList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}
