namespace Brenvale.Protocol;

/// <summary>What kind of thing a placement in a room is.</summary>
public static class HousePointTag
{
    public const int Decoration = 1;

    /// <summary>A model, or the floor.</summary>
    public const int Model = 2;
}
