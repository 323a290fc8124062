/*
 * Reads one tree's numbers from the design tables and hands them out as plain integers. The row of
 * basic data is looked up once and kept, the other rows at each call. Text cells go through Number
 * and fractions through Percent, so callers calculate in whole minutes, flowers and percent. A
 * missing row leads to an empty one or to 0 instead of an exception.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The tables' numbers for one tree: 1 is the garden, 2 the greenhouse.</summary>
internal sealed class GardenDesign(DesignTables tables, int tree)
{
    private readonly CivilizationTreeConfig_CTreeBasicDatas basics =
        tables.Rows<CivilizationTreeConfig_CTreeBasicDatas>().Find(row => row.Id == tree) ?? new();

    public bool IsOpen => tables.Rows<CivilizationTreeConfig_CivilizationTreeSysInfo>().Exists(row => row.Id == tree && row.IsOpen == 1);

    public int RunsPerDay => basics.OpenTimes;

    public int RunMinutes => (int)basics.ProductionTime;

    public int CoolingMinutes => Number(basics.CoolingTime);

    /// <summary>What a run grows without any addition.</summary>
    public int FlowersPerRun => Number(basics.BasicAdditionValue);

    public int RunSkipPrice => basics.BuyProductionTime;

    public int CoolingSkipPrice => Number(basics.BuyPcoolingTime);

    public int DoublePrice => Number(basics.BuyDoubleReceive);

    public int VideosPerDay => basics.AdTime;

    public int FlowersPerVideo => basics.AdNum;

    /// <summary>
    /// Without a row for the tree this is 0, and Garden.LevelUp then refuses any level.
    /// </summary>
    public int TopLevel => tables.Rows<CivilizationTreeConfig_CTreeUpLevelSysInfo>().Find(row => row.SeasonId == tree)?.MaxLevel ?? 0;

    /// <summary>Percent.</summary>
    public int MonthCardAddition =>
        Percent(tables.Rows<CivilizationTreeConfig_CTreeVipAdditionDatas>().Find(row => row.SeasonId == tree)?.AdditionValue ?? 0);

    /// <summary>The percent that a character adds to the flowers of a property. The rows of a tree go by rarity, from SR.</summary>
    public int CharacterAddition(Charactors_Charactor character, CTreeMainPropertiesType property)
    {
        // Rarity 1 takes the tree's first row and 2 the second, so the order of the table matters;
        // a rarity outside the rows finds none and adds 0.
        var row = tables.Rows<CivilizationTreeConfig_CTreeCharacterAdditionDatas>().Where(row => row.SeasonId == tree)
            .ElementAtOrDefault(character.RarityLevel - 1);
        if (row is null) return 0;

        return Percent(character.MainProperty == (int)property ? row.AdditionValue : row.NotAdditionValue);
    }

    /// <summary>The flowers that reach a level.</summary>
    public int CostOf(int level, CTreeMainPropertiesType property) => LevelOf(level, property).Cost;

    /// <summary>How many percent more the models of a property score at a level.</summary>
    public int BonusOf(int level, CTreeMainPropertiesType property) => LevelOf(level, property).Bonus;

    /// <summary>
    /// Accepts whole numbers only: a missing cell, "12.5" or "1,000" becomes 0.
    /// </summary>
    private static int Number(string? cell) => int.TryParse(cell, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Rounds because a float can lie just below the fraction written in the table, and a plain
    /// cast would then lose a percent. Exact halves go to the even number: 0.125 becomes 12.
    /// </summary>
    private static int Percent(float fraction) => (int)MathF.Round(fraction * 100);

    /// <summary>
    /// Finds the row by level alone, not by tree: the move to the greenhouse keeps the levels, so
    /// both trees count along one scale. A missing row or an unknown property gives 0 for cost and
    /// bonus, which is why callers compare a level with TopLevel before they use its cost.
    /// </summary>
    private (int Cost, int Bonus) LevelOf(int level, CTreeMainPropertiesType property) =>
        tables.Rows<CivilizationTreeConfig_CTreeUpLevelDatas>().Find(row => row.LevelTree == level) is not { } row ? default
        : property switch
        {
            CTreeMainPropertiesType.RW => (row.RwUpLevelConsum, row.RwAdditionValue),
            CTreeMainPropertiesType.LS => (row.LsUpLevelConsum, row.LsAdditionValue),
            CTreeMainPropertiesType.KJ => (row.KjUpLevelConsum, row.KjAdditionValue),
            CTreeMainPropertiesType.YS => (row.YsUpLevelConsum, row.YsAdditionValue),
            CTreeMainPropertiesType.CZ => (row.CzUpLevelConsum, row.CzAdditionValue),
            CTreeMainPropertiesType.ZR => (row.ZrUpLevelConsum, row.ZrAdditionValue),
            _ => default,
        };
}
