namespace Brenvale.Protocol;

/// <summary>Asks which activities run.</summary>
public sealed class OverAllActivityOpenStateReqData
{
    public List<OverAllActivityOpenStateReqDataConfig> actList = [];

    /// <summary>The featured banner of the daily gacha.</summary>
    public int upId;

    /// <summary>The time of an interrupted star challenge; -1 without one.</summary>
    public int leftTime = -1;

    /// <summary>1 when that challenge got extra time; -1 without one.</summary>
    public int buyOrAds = -1;
    public string starChallInfo = "";
    public int isVip;

    /// <summary>The flag of an interrupted purchase of extra time.</summary>
    public int costSucc;
}
