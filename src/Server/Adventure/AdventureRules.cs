using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The prices and prizes of the adventure board. The file Rules/Adventure.json can change any of them.</summary>
internal sealed class AdventureRules
{
    public int FreeRolls { get; set; } = 3;
    public int VipFreeRolls { get; set; } = 5;
    public int DicePrice { get; set; } = 600;
    public int VipDicePrice { get; set; } = 480;

    /// <summary>In diamonds. Each purchase of a day adds the step to the next price.</summary>
    public int PackPrice { get; set; } = 60;
    public int PackPriceStep { get; set; } = 10;
    public int PackDice { get; set; } = 5;
    public int PackRedDice { get; set; } = 1;

    /// <summary>How far a drawn move can lead.</summary>
    public int MostBack { get; set; } = 3;
    public int MostOn { get; set; } = 4;

    public List<WheelSlot> WheelSlots { get; set; } =
    [
        new(1, AdventureGoods.Token, 30, Tier: 3, Rate: 240),
        new(2, Goods.Coin, 500, Tier: 2, Rate: 160),
        new(3, AdventureGoods.Dice, 1, Tier: 3, Rate: 200),
        new(4, AdventureGoods.Token, 60, Tier: 2, Rate: 140),
        new(5, Goods.Tip, 1, Tier: 3, Rate: 120),
        new(6, AdventureGoods.Dice, 2, Tier: 2, Rate: 70),
        new(7, AdventureGoods.Token, 100, Tier: 1, Rate: 40),
        new(8, AdventureGoods.RedDice, 1, Tier: 1, Rate: 30),
    ];

    public List<WheelPrice> WheelPrices { get; set; } =
    [
        new(TurntableButton.Free),
        new(TurntableButton.PaidOrVideo, Goods.Coin, 500),
        .. Enumerable.Repeat(new WheelPrice(TurntableButton.Paid, Goods.Diamond, 10), 6),
    ];
}
