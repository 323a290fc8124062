namespace Brenvale.Protocol;

/// <summary>How far the player is with a piece of furniture.</summary>
public sealed class FurnitureStateDate
{
    public int id;
    public int state;
}
