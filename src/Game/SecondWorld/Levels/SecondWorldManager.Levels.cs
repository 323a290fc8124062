/*
 * Holds the scored levels in a dictionary keyed by level id and answers questions about them.
 * BuildLevels fills it from the table, SetStars updates it from a result, and the lookups go
 * through GetLevel, so before BuildLevels has run each level counts as unknown.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The scored levels and their stars. An unknown level answers 0, false or an empty list.</summary>
public sealed partial class SecondWorldManager
{
    private Dictionary<int, LevelNo2> levels = [];

    public LevelNo2? GetLevel(PuzzleName level) => levels.GetValueOrDefault((int)level);

    public bool GetIsLevelBelongSecondWorld(PuzzleName level) => GetLevel(level) is not null;

    public int GetPuzzleLevelStarNum(PuzzleName level) => GetLevel(level)?.StarNum ?? 0;

    public bool GetFinishStatus(PuzzleName level) => GetPuzzleLevelStarNum(level) > 0;

    /// <summary>The level's number in its table.</summary>
    public int GetIdByPuzzleName(PuzzleName level) => GetLevel(level)?.Id ?? 0;

    public List<int> GetStarNeedByPuzzle(PuzzleName level) => GetLevel(level)?.StarNeeds ?? [];

    public int GetRoleCountByPuzzleName(PuzzleName level) => GetLevel(level)?.RoleCount ?? 0;

    public IReadOnlyDictionary<int, int> GetLevelPropertyAdd(PuzzleName level) => GetLevel(level)?.PropertyAdd ?? [];

    /// <summary>The sum of the characters' scores with which plain building wins a star.</summary>
    public int GetRecommendedScore(PuzzleName level)
    {
        var pieces = PlayerDataManager.Instance.GetLevelDataById(level)?.PieceNum ?? 0;
        // Solves sum × Share × pieces = star for the sum and rounds up. If Share were 0.5, 1,000
        // points and 100 pieces would give 20. No pieces gives 0 instead of a division by zero.
        return pieces > 0 && GetStarNeedByPuzzle(level) is [var star, ..] ? (int)MathF.Ceiling(star / PlacementScore.Share / pieces) : 0;
    }

    private void BuildLevels()
    {
        levels = [];
        // The key is LevelId, not the row's Id. New objects start with no stars.
        foreach (var row in LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoLevel.GetAllBeans()) levels[row.LevelId] = new(row);
    }

    private void SetStars(ChallengeLevelData result)
    {
        // A worse replay takes no star away: old 3 and new 1 stay 3.
        var stars = Math.Max(result.oldStar, result.newStar);
        GetLevel((PuzzleName)result.levelId)?.StarNum = stars;
        GetCity(result.cityId)?.SetStars(result.levelId, stars);
        SetGifts(result.cityId, result.starGifts);
    }
}
