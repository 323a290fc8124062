namespace Brenvale.Protocol;

/// <summary>What a purchase counts for the top-up gifts, the same in game and server.</summary>
public static class RechargeCents
{
    /// <summary>The smallest even number above the price in cents: 4.99 counts as 500.</summary>
    public static int Of(float dollars) => ((int)(dollars * 100) | 1) + 1;
}
