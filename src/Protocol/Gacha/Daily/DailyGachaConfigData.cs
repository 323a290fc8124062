namespace Brenvale.Protocol;

/// <summary>The state of the daily gacha. Stamps and <see cref="upResTimes"/> are milliseconds.</summary>
public sealed class DailyGachaConfigData : DrawData
{
    /// <summary>The round's number.</summary>
    public int upId;

    /// <summary>The lowest client version that may draw.</summary>
    public int version;
    public int vipFreeTimes;

    /// <summary>Seconds left of the special package's sale.</summary>
    public int saleLeftTime;

    /// <summary>0 while the ten free tickets wait.</summary>
    public int tenTickFlag;
    public int totalHunchTimes;

    /// <summary>The draws of this round.</summary>
    public int uPHunchTimes;
    public int isShowShop;
    public long upResTimes = -1;
    public long upStartTime;
    public long upEndTime;
    public int upOpenState = -1;
    public int upKitId = -1;
    public int upCharId = -1;
    public List<int>? closeCharList;

    /// <summary>Seconds by which the anniversary extends the round.</summary>
    public int lastTime;

    /// <summary>The running pick of the time-limited gacha, else 0.</summary>
    public int timeUpId;
}
