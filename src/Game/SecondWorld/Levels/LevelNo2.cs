using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>A scored level of the second world: its row, which the server's present configuration overlays before it is played.</summary>
public sealed class LevelNo2(WorldTwoLevelConfig_WorldTwoLevel row)
{
    private LevelCfgData config = new()
    {
        roleAddition = row.RoleAddition,
        starNeed1 = row.StarNeed1,
        starNeed2 = row.StarNeed2,
        starNeed3 = row.StarNeed3,
        firstReward = row.FirstReward,
    };

    public int Id => row.Id;

    public int CityId => row.CityId;

    /// <summary>How many characters may come.</summary>
    public int RoleCount => row.RoleCount;

    public int StarNum { get; internal set; }

    /// <summary>The scores for one, two and three stars.</summary>
    public List<int> StarNeeds => [config.starNeed1, config.starNeed2, config.starNeed3];

    /// <summary>What the level counts of each main property, in percent and in the table's order.</summary>
    public Dictionary<int, int> PropertyAdd { get; private set; } = ReadShares(row.RoleAddition);

    /// <summary>The recommended garden level.</summary>
    public int RecommendedFlower => config.recomFlower;

    /// <summary>The recommended characters, each after its main property.</summary>
    public List<(int Property, int Character)> RecommendedRoles => IntPairs.Parse(config.recomRole);

    /// <summary>The scores that characters should have, each after its main property.</summary>
    public List<(int Property, int Score)> RecommendedPowers => IntPairs.Parse(config.recomRower);

    /// <summary>The best building by hand, in thousandths; 0 before the first.</summary>
    public int OperateScore => config.operateScore;

    internal void Adopt(LevelCfgData data) => (config, PropertyAdd) = (data, ReadShares(data.roleAddition));

    internal static Dictionary<int, int> ReadShares(string text) => IntPairs.Parse(text).ToDictionary(pair => pair.Key, pair => pair.Value);
}
