namespace Brenvale.Protocol;

/// <summary>The server's answer to setting a room as the home page.</summary>
public class SmallHousePersonSetRes
{
    public int code;
}
