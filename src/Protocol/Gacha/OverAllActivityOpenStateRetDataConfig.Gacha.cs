namespace Brenvale.Protocol;

public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>1 when the gacha asks for a wish.</summary>
    public int gachaMode;

    // The daily gacha's featured kit. The time-limited gacha sends its pick as kitId and upCharId.
    public int upKitId;
    public int upCharId;
    public int upOpenState;
    public long upStartTime;
    public long upEndTime;
    public long upResTimes;
    public int lastTime;
    public List<int>? closeCharList;
    public List<DailyTimeReOpenData> timeReopenUpList = [];
}
