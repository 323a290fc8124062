using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One floor of a tower.</summary>
/// <param name="Property">The main property that scores it.</param>
/// <param name="Recommended">The characters' score with which plain building wins.</param>
internal sealed record TowerFloor(int Number, int Level, int Pieces, int Property, int Recommended, int Reward)
{
    public int Goal => (int)MathF.Round(Pieces * PlacementScore.Share * Recommended);

    /// <summary>Chooses the levels of a new period. An attribute tower asks for those of its property.</summary>
    public static List<int> Deal(Player player, TowerAttributeValue tower, TowerRule rule)
    {
        var levels = LevelPool.Draw(player, rule.Floors, row => IsOf(tower, row));
        if (levels.Count < rule.Floors) levels.AddRange(LevelPool.Draw(player, rule.Floors - levels.Count, row => !levels.Contains(row)));
        return levels.ConvertAll(row => row.Id);
    }

    /// <param name="number">From 1.</param>
    public static TowerFloor Of(Visitor visitor, TowerAttributeValue tower, TowerRule rule, int number, int level)
    {
        var row = visitor.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level) ?? new();
        return new(
            number,
            level,
            row.PieceNum,
            tower == TowerAttributeValue.Activity ? PropertyOf(row) : (int)tower,
            (int)(rule.Recommended * Math.Pow(1 + rule.Growth / 100.0, number - 1)),
            rule.FirstReward + rule.RewardStep * (number - 1));
    }

    /// <summary>Whether the tower may ask for the level.</summary>
    public static bool IsOf(TowerAttributeValue tower, LevelConfig_Level row) =>
        tower == TowerAttributeValue.Activity || PropertyOf(row) == (int)tower;

    private static int PropertyOf(LevelConfig_Level row) => Character.Numbers(row.Tags).FirstOrDefault();
}
