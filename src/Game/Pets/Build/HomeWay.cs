namespace Brenvale.Game.Pets;

/// <summary>One way to a plan or a sky.</summary>
/// <param name="Value">The price, if the way is a purchase.</param>
/// <param name="IsFromBox">The season tokens that pay for it are looked for in the boxes of the island.</param>
public sealed record HomeWay(FurnitureUnlockType Type, int Value, bool IsFromBox = false)
{
    /// <summary>The goods that pay for it; none when it is no purchase.</summary>
    public GoodsType? Currency => Type switch
    {
        FurnitureUnlockType.Diamond => GoodsType.Diamond,
        FurnitureUnlockType.Coin => GoodsType.Coin,
        FurnitureUnlockType.Token => GoodsType.PetHomeToken,
        FurnitureUnlockType.BpFurnitureToken => GoodsType.Bp_FurnitureToken,
        _ => null,
    };
}
