namespace Brenvale.Protocol;

/// <summary>Claims the daily reward of the month card or the subscription.</summary>
public class SendVipUserDiamondData
{
    /// <summary>The device's time zone, such as "GMT+8".</summary>
    public string timezone = "";
    public int initDiamond;
    public int addBusinessTypes;
}
