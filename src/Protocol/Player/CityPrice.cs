namespace Brenvale.Protocol;

/// <summary>What a city of the first world costs besides a plane ticket.</summary>
public static class CityPrice
{
    public const int Photos = 20;
}
