/*
 * Translates a Garden and the player's goods into reply records, changing neither. Whole describes
 * the garden and LevelOf one property with its next level; CanLevelUp asks LevelOf property by
 * property until one can be paid for, and Whole includes that result. The values are read at the
 * time of the call, so a record has to be made after the change that it reports.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes a garden in the records that the game reads.</summary>
internal sealed class GardenRecord(Player player, Garden garden)
{
    public bool CanLevelUp => Garden.Properties.Any(property => LevelOf(property).redPoint == 1);

    /// <summary>
    /// A finished run shows the price of doubling as the state's price, any other state the price
    /// of skipping. Without an owned character the id is -1 and the level, sub-level and addition
    /// are 0; with one, the sub-level is Forms.Max + 1.
    /// </summary>
    public CivilizationTreeGlobalData Whole()
    {
        var (keeper, grown) = (GardenKeeper.Of(player, garden), garden.GrownMinutes);
        var isFinished = garden.State == CTreeStateType.OnHookFinish;
        // Uses the calculation of Garden.Pick, so the number shown is what picking all grown
        // minutes gives at this moment.
        var flowers = garden.FlowersOf(grown);
        return new()
        {
            diamond = player.Goods.Count(Goods.Diamond),
            openState = (int)ActivityOpenStateEnum.Started,
            redUpgradePoint = CanLevelUp ? 1 : 0,
            redReceivePoint = isFinished ? 1 : 0,
            civilizationTreeType = garden.Property,
            characterId = keeper.Character?.Row.Id ?? -1,
            characterLevel = keeper.Character?.State.Level ?? 0,
            characterSubLevel = keeper.Character?.State.Forms.Max + 1 ?? 0,
            characterAddition = keeper.Addition,
            vipAddition = garden.MonthCardAddition,
            civilizationTreeStateType = garden.State,
            stateTime = (long)garden.StateLeft.TotalMilliseconds,
            stateBuyDiamond = isFinished ? garden.DoublePrice : garden.SkipPrice,
            stateReceiveNum = isFinished ? flowers : 0,
            stateBuyReceiveNum = isFinished ? flowers * 2 : 0,
            lastExistGetTime = garden.Run?.LastPick?.ToUnixTimeMilliseconds() ?? 0,
            existTime = grown,
            existFruitNum = flowers,
            existNeedDiamond = garden.DoublePrice,
            existBuyFruitNum = flowers * 2,
            openTimes = garden.RunsUsed,
            openMaxTimes = garden.Design.RunsPerDay,
            isGuide = garden.Guide,
            adLeftSum = garden.VideosLeft,
            adTime = garden.Design.VideosPerDay,
            totalItemList = garden.Bill.Totals,
            mainProperDataList = [.. Garden.Properties.Select(AdditionOf)],
            id = garden.Tree,
            canUpTree = garden.CanMove ? 1 : 0,
        };
    }

    /// <summary>
    /// Tests the same conditions as Garden.LevelUp, top level and flowers, but spends nothing; keep
    /// the two in step, or the red point promises a level that is refused.
    /// </summary>
    public CivilizationTreeLevelUpItemData LevelOf(CTreeMainPropertiesType property)
    {
        var (level, flowers) = (garden.LevelOf(property), player.Goods.Count(garden.FlowerOf(property)));
        var isTop = level >= garden.Design.TopLevel;
        // The top has no next level, so the cost of the reached one is shown: with a top level of
        // 20, levels 19 and 20 both show the cost of 20.
        var cost = garden.Design.CostOf(isTop ? level : level + 1, property);
        var canLevelUp = !isTop && flowers >= cost;
        return new()
        {
            civilizationTreeType = property,
            redPoint = canLevelUp ? 1 : 0,
            currLevelNum = level,
            maxLevelNum = garden.Design.TopLevel,
            currMainProperAddition = garden.Design.BonusOf(level, property),
            currFruitNum = flowers,
            reqUpgradeNum = cost,
            cTreeUpLevelStateType = canLevelUp ? CTreeUpLevelStateType.CanUpLeve : CTreeUpLevelStateType.NotUpLeve,
        };
    }

    private CivilizationTreeGlobalMainProperData AdditionOf(CTreeMainPropertiesType property) =>
        new() { civilizationTreeType = property, addition = garden.BonusOf(property).Percent };
}
