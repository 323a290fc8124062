using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One floor of a tower.</summary>
/// <param name="Property">The main property that scores it.</param>
/// <param name="Recommended">The characters' score with which plain building wins.</param>
internal sealed record TowerFloor(int Number, int Level, int Pieces, int Property, int Recommended, int Reward)
{
    public int Goal => (int)MathF.Round(Pieces * PlacementScore.Share * Recommended);

    /// <summary>The free levels of the first cities, small models first. An attribute tower begins with those of its property.</summary>
    public static List<TowerFloor> All(Visitor visitor, TowerAttributeValue tower, TowerRule rule)
    {
        var rows = LevelPool.Of(visitor)
            .OrderBy(row => tower != TowerAttributeValue.Activity && PropertyOf(row) != (int)tower)
            .ThenBy(row => row.PieceNum)
            .ToList();
        return rows.Count == 0 ? [] : [.. Enumerable.Range(0, rule.Floors).Select(index =>
        {
            var row = rows[tower == TowerAttributeValue.Activity ? index * rows.Count / rule.Floors : index % rows.Count];
            return new TowerFloor(
                index + 1,
                row.Id,
                row.PieceNum,
                tower == TowerAttributeValue.Activity ? PropertyOf(row) : (int)tower,
                (int)(rule.Recommended * Math.Pow(1 + rule.Growth / 100.0, index)),
                rule.FirstReward + rule.RewardStep * index);
        })];
    }

    private static int PropertyOf(LevelConfig_Level row) => Character.Numbers(row.Tags).FirstOrDefault();
}
