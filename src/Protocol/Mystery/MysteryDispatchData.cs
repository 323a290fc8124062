namespace Brenvale.Protocol;

/// <summary>What a dispatch has brought.</summary>
public sealed class MysteryDispatchData : IGoodsTotals
{
    /// <summary>A day has begun since the game asked for its tasks.</summary>
    public bool reset;
    public int secretId;
    public long leftTimeInMsec;
    public List<CBagItem> changeItemList { get; set; } = [];
    public MysteryBattleData? battleItem;
    public List<SecretReward> secretRewards = [];
}
