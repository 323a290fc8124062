namespace Brenvale.Protocol;

/// <summary>The server's answer to a purchase for goods.</summary>
public class BuyItemRes
{
    public int code;
}
