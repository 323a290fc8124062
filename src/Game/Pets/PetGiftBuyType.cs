namespace Brenvale.Game.Pets;

/// <summary>What a gift for a pet is paid with.</summary>
public enum PetGiftBuyType
{
    None = 0,
    Coin = 1,
    Diamond = 2,
}
