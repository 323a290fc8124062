/*
 * Joins a level's scoring row with its piece count and main property, and tells LevelChallenge the
 * characters' worth and the stars for a score. Find admits only levels whose first star need and
 * piece count are above zero, so the divisions by Pieces have a proper divisor. Describe works
 * backwards from the first star to the character scores it recommends.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A scored level as the tables describe it.</summary>
internal sealed record ScoredLevel(WorldTwoLevelConfig_WorldTwoLevel Row, int Pieces, int MainProperty)
{
    private const int RecommendedCharacters = 3;
    private const int LeastScore = 100;

    public int Id => Row.LevelId;

    public int City => Row.CityId;

    public int[] StarNeeds => [Row.StarNeed1, Row.StarNeed2, Row.StarNeed3];

    private List<(int Property, int Percent)> Shares => IntPairs.Parse(Row.RoleAddition);

    /// <summary>Null for a level that isn't scored, or whose row asks for nothing.</summary>
    public static ScoredLevel? Find(Player player, int level)
    {
        // Where an id occurs twice, the last scoring row counts, but the first model row.
        var row = player.Tables.Rows<WorldTwoLevelConfig_WorldTwoLevel>().FindLast(row => row.LevelId == level);
        var model = player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level);
        return row is { StarNeed1: > 0 } && model is { PieceNum: > 0 }
            ? new(row, model.PieceNum, Character.Numbers(model.Tags).FirstOrDefault())
            : null;
    }

    /// <summary>The characters' scores in this level; null when one of them can't come.</summary>
    public float? ScoreOf(Player player, List<int> characters)
    {
        var garden = CharacterScore.Garden(GardenBonus.Of(player, MainProperty).Percent);
        return new CharacterTeam(Row.RoleAddition, Row.RoleCount, garden).ScoreOf(player, characters);
    }

    /// <summary>
    /// Reaching a need exactly is enough: with needs of 100, 200 and 300, a score of 200 earns 2
    /// stars.
    /// </summary>
    public int StarsFor(int score) => StarNeeds.Count(need => score >= need);

    public LevelCfgData Describe(Player player, int building)
    {
        var roles = Recommend(player);
        // Keeps a RoleCount of 0 out of the division below.
        var slots = Math.Max(Row.RoleCount, 1);
        // Reverses LevelChallenge's formula for a building whose factors average 1 per piece,
        // which gives the sum that the characters need for one star.
        var total = Row.StarNeed1 / PlacementScore.Share / Pieces;
        var mainPercent = PercentOf(MainProperty);
        // Splits that sum among the slots, then takes out garden base and percentage: 900 in 3
        // slots, with a GardenBase of 50 and 125 percent, gives (300 - 50) * 100 / 125 = 200.
        var mainScore = Math.Max((int)((total / slots - CharacterScore.GardenBase) * 100f / mainPercent), LeastScore);
        return new()
        {
            levelId = Id,
            roleAddition = Row.RoleAddition,
            starNeed1 = Row.StarNeed1,
            starNeed2 = Row.StarNeed2,
            starNeed3 = Row.StarNeed3,
            firstReward = Row.FirstReward,
            recomFlower = Row.RecomFlower,
            recomRole = string.Join('|', roles.Select(role => $"{role.MainProperty},{role.Id}")),
            recomRower = string.Join('|', roles.Select(role => $"{role.MainProperty},{ScoreFor(role.MainProperty)}")),
            operateScore = building,
        };

        // A character whose property counts less needs a higher score to add as much.
        int ScoreFor(int property) => (int)MathF.Ceiling((float)mainScore * mainPercent / PercentOf(property));
    }

    /// <summary>
    /// Find yields 0 percent for an absent property; the floor of 100 keeps that out of the
    /// divisions in Describe.
    /// </summary>
    private int PercentOf(int property) => Math.Max(Shares.Find(share => share.Property == property).Percent, 100);

    /// <summary>Characters of the level's own property come first.</summary>
    private List<Charactors_Charactor> Recommend(Player player) => [.. player.Tables.Rows<Charactors_Charactor>()
        .Where(row => row.IsOpen == 1 && Shares.Exists(share => share.Property == row.MainProperty))
        .OrderByDescending(row => row.MainProperty == MainProperty).Take(RecommendedCharacters)];
}
