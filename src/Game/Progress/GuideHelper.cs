/*
 * Decides from the unlock table whether a function of the game is open to the player. A row holds
 * two cells of numbers joined by underscores, the kinds of condition and their numbers, which are
 * paired by position. Each pair is judged against the player's present data, so nothing is cached
 * and an answer can change between calls.
 */
using System.Globalization;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Progress;

/// <summary>Which functions of the game the player has unlocked, and which guide is due.</summary>
public sealed partial class GuideHelper : InnerSingleton<GuideHelper>
{
    /// <summary>
    /// Marks a condition without a number; a -1 written in the table has the same effect.
    /// </summary>
    private const int NoNumber = -1;

    /// <summary>True when all conditions of the function's row hold. A function without a row stays locked.</summary>
    public bool GetIsFunctionUnlock(FunctionIdType type)
    {
        if (RowOf(type) is not { } row) return false;
        // With kinds "2_3" and numbers "10", the first kind gets 10 and the second gets NoNumber,
        // which holds.
        var numbers = Numbers(row.UnlockNum);
        var verdicts = Numbers(row.UnlockType)
            .Select((kind, i) => Holds((GuideOpenCondition)kind, i < numbers.Count ? numbers[i] : NoNumber))
            .OfType<bool>().ToList();
        // Verdicts of null were dropped above, so a row with only such kinds has an empty list and
        // stays locked.
        return verdicts.Count > 0 && !verdicts.Contains(false);
    }

    /// <summary>The number of the function's first condition; 0 when it has none.</summary>
    public int GetUnlockNeedNum(FunctionIdType type) => Numbers(RowOf(type)?.UnlockNum).FirstOrDefault();

    private static GuideAll_UnlockConfig? RowOf(FunctionIdType type) =>
        LocalModelManager.Instance.GuideAll_UnlockConfig.GetAllBeans().Find(row => row.FeatureId == (int)type);

    /// <summary>
    /// A null or empty cell gives an empty list, and a part that is not a whole number throws.
    /// Empty parts are dropped, which moves later numbers forward.
    /// </summary>
    private static List<int> Numbers(string? cell) =>
        [.. (cell ?? "").Split('_', StringSplitOptions.RemoveEmptyEntries).Select(part => int.Parse(part, CultureInfo.InvariantCulture))];

    /// <summary>Null for a kind of condition that does not count for functions.</summary>
    private bool? Holds(GuideOpenCondition kind, int number)
    {
        var player = PlayerDataManager.Instance;
        // The test for NoNumber comes first, so without a number even a kind that otherwise gives
        // null holds.
        return kind switch
        {
            _ when number == NoNumber => true,
            GuideOpenCondition.NoLimited or GuideOpenCondition.None or GuideOpenCondition.EnterActivity => true,
            GuideOpenCondition.FirstWorldFinishLevel => player.GetFirstWorldLevelFinishCount() >= number,
            GuideOpenCondition.SecondWorldFinishLevel => player.GetSecondWorldLevelFinishCount() >= number,
            GuideOpenCondition.FinishLevel => player.GetLevelCompleteCount() >= number,
            GuideOpenCondition.FinishCity => player.GetCityCompleteCount() >= number,
            GuideOpenCondition.SpecifyLevel => player.GetFinishStatus((PuzzleName)number),
            GuideOpenCondition.SpecifyCityFinishFreeLevel => AreFreeLevelsFinished((City)number),
            GuideOpenCondition.FinishSomeGuide => IsGuideFinished((GuideIdType)number),
            GuideOpenCondition.CharacterLevelValue => CharactorDataManager.Instance.IsHaveCharacterLevelBiggerThenLevel(number),
            GuideOpenCondition.CharacterStarValue => CharactorDataManager.Instance.IsHaveCharacterStarBiggerThenStar(number),
            _ => null,
        };
    }

    private static bool AreFreeLevelsFinished(City city)
    {
        var player = PlayerDataManager.Instance;
        // An unknown city gives false. Only a free level that is still unfinished fails the test;
        // levels without data or with another play mode pass.
        return (player.GetCityById(city) ?? player.GetSecondWorldCityById(city)) is { } data && data.levelIdList.TrueForAll(
            id => player.getLevelDataByID((PuzzleName)id) is not { playMode: PlayMode.PlayMode_Free, isFinish: false });
    }
}
