namespace Brenvale.Protocol;

/// <summary>The refusals that only the festival knows.</summary>
public static class FestivalCode
{
    public const int NoSuchCard = 251;
    public const int OfferOver = 257;
    public const int NothingToClaim = 309;
    public const int TooFewCoins = 347;
    public const int TooFewDiamonds = 348;
}
