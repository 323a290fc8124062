namespace Brenvale.Protocol;

/// <summary>The reply to a redeemed code.</summary>
public class ExchangeCodeRes
{
    public int code;
    public ExchangeCodeResData? data;
}
