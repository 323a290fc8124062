namespace Brenvale.Server;

/// <summary>What was paid at the end of a round, until the game has been told.</summary>
internal sealed class TowerSettlement
{
    public const string Name = "tower/settlement";

    public List<int> Goods { get; set; } = [];

    public List<int> Levels { get; set; } = [];
}
