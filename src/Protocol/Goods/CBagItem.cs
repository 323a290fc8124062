namespace Brenvale.Protocol;

/// <summary>An item and its count, in the server's lists of rewards and changes.</summary>
public class CBagItem
{
    public int itemId;
    public int itemNum;
}
