namespace Brenvale.Protocol;

/// <summary>One integer setting that the server can change without a new build.</summary>
public class CommonConfigItemData
{
    public int id;
    public int value;
}
