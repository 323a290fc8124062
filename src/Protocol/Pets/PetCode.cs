namespace Brenvale.Protocol;

/// <summary>Why a pet is not unlocked.</summary>
public static class PetCode
{
    public const int TooFewPieces = 311;

    /// <summary>The player has the pet already; the reply carries its record.</summary>
    public const int Owned = 312;
}
