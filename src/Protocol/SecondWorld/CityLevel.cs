namespace Brenvale.Protocol;

/// <summary>How far the player has come in one level of the second world.</summary>
public class CityLevel
{
    public int levelId;

    /// <summary>From 0 to 3.</summary>
    public int star;

    /// <summary>1 when the coins of the last result have been taken.</summary>
    public int getCoin;
}
