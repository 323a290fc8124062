namespace Brenvale.Protocol;

/// <summary>What the gift after a run costs.</summary>
public enum CombosGiftType
{
    None = 0,
    Coins = 1,
    Diamonds = 2,
}
