using Brenvale.Game.Activities.ClimbTower;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The lost pieces, whose levels are jigsaws. Their stairs have no clock and no cards.</summary>
internal sealed class LostPiecesTables() : StairTables("climbTowerLevelData", "", "")
{
    public override List<StairActivityRow> Activities() => [.. Tables.ClimbTowerConfig_ActivityItem.GetAllBeans().Select(row =>
        new StairActivityRow(row.Id, row.KitId, row.Rule, IdList.Parse(row.RelateDatas)))];

    public override StairRow? Stair(int id) =>
        Tables.ClimbTowerConfig_ActivityDatas.GetBeanById(id) is { } row && IdList.Parse(row.BattleLevels) is var levels
            ? new(id, row.GetReward, levels, [.. levels.Select(_ => 0)])
            : null;
}
