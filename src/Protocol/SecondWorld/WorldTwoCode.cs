namespace Brenvale.Protocol;

/// <summary>Refusals of the second world, which the game explains in its own words.</summary>
public static class WorldTwoCode
{
    public const int GiftTaken = 245;
    public const int CoinsTaken = 246;
    public const int BoxTaken = 247;
}
