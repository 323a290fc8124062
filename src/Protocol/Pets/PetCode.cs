namespace Brenvale.Protocol;

/// <summary>Why a pet is not unlocked, or takes no gift.</summary>
public static class PetCode
{
    public const int TooFewPieces = 311;

    /// <summary>The player has no such gift, or too little to buy one.</summary>
    public const int TooFewGifts = 73;

    /// <summary>All gifts of this day are given.</summary>
    public const int GiftLimit = 135;

    /// <summary>The player has the pet already; the reply carries its record.</summary>
    public const int Owned = 312;

    /// <summary>The pet has nothing for the player now.</summary>
    public const int NothingFound = 302;
}
