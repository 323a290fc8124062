namespace Brenvale.Protocol;

/// <summary>The reply to the login sync and to an add of goods.</summary>
public class GoodsSynInitData
{
    public int code = -1;
    public GoodsSynInitSubData? data;
}
