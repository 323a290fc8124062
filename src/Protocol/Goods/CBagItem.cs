using System.Text.Json.Serialization;

namespace Brenvale.Protocol;

/// <summary>An item and its count, in the server's lists of rewards and changes.</summary>
public class CBagItem
{
    public int itemId;
    public int itemNum;

    /// <summary>The count that this one has replaced, once the game has taken over a new total.</summary>
    [JsonIgnore]
    public int replaced;

    [JsonIgnore]
    public int Gain => itemNum - replaced;
}
