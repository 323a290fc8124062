namespace Brenvale.Protocol;

/// <summary>The state of the time-limited gacha; its id is the running pick, else 0. Times are milliseconds.</summary>
public sealed class DailyTimeGachaConfigData : DrawData
{
    /// <summary>The draws of the daily and the time-limited gacha together.</summary>
    public int totalHunchTimes;
    public int timeTotalHunchTimes;
    public int isShowShop;
    public long upResTimes = -1;
    public long starDate;
    public long endDate;
    public int openState = -1;
    public int upKitId = -1;
    public int upCharId = -1;
    public List<DailyTimeReOpenData> timeReopenUpList = [];

    /// <summary>The player's time tickets.</summary>
    public int timeUpTicket = -1;
}
