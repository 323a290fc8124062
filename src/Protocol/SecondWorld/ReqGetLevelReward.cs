namespace Brenvale.Protocol;

/// <summary>Takes a reward of the last result.</summary>
public class ReqGetLevelReward : IAdTicketRequest
{
    public int cityId;
    public int levelId;
    public GetLevelRewardType type;

    /// <summary>1 when a month card or a subscription replaces the video.</summary>
    public int isVip;

    /// <summary>1 when an ad ticket replaces the video.</summary>
    public int costAds { get; set; }
}
