namespace Brenvale.Protocol;

/// <summary>How many copies of a decoration the player owns.</summary>
public sealed class DecorateServerBagData
{
    public int id;
    public int sum;
}
