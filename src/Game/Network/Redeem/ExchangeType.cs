namespace Brenvale.Game.Network;

/// <summary>What a redeemed gift code brings.</summary>
public enum ExchangeType
{
    Type_No = 0,
    Type_LevelOnly = 1,
    Type_ItemsOnly = 2,
}
