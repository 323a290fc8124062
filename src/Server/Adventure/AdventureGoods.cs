namespace Brenvale.Server;

/// <summary>The goods of the adventure board.</summary>
internal static class AdventureGoods
{
    public const int Token = 114;
    public const int Dice = 115;

    /// <summary>Moves by a number that the player chooses.</summary>
    public const int RedDice = 116;
}
