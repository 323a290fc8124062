namespace Brenvale.Protocol;

public partial class GoodsSynSendInitSubData
{
    /// <summary>The device's time zone, by which the store's days begin.</summary>
    public int utcOffsetMinutes;
}
