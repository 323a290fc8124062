namespace Brenvale.Protocol;

/// <summary>What an offer of a gacha's shop is paid with.</summary>
public enum GachaPriceType
{
    Coins = 1,
    Diamonds = 2,
    Money = 3,
}
