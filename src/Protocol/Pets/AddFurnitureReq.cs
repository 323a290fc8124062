namespace Brenvale.Protocol;

/// <summary>Puts a made piece of furniture on a build point, or clears them all.</summary>
public sealed class AddFurnitureReq
{
    public const int Place = 0;
    public const int ClearAll = 1;

    /// <summary>The build point.</summary>
    public int id;
    public int furnitureId;

    /// <summary><see cref="Place"/> or <see cref="ClearAll"/>.</summary>
    public int type;
}
