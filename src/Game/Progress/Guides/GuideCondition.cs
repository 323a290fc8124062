/*
 * Pairs a condition kind with its number and tests the pair against the player's current progress.
 * Numbers splits a table cell, Of turns raw numbers into a condition, and Holds asks the manager
 * that knows the answer. Nothing is cached, so the result can change between two calls.
 * GuideHelper.IsClosed compares the result with true, so a null there doesn't close a guide.
 */
using System.Globalization;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Progress;

/// <summary>One condition of the guide and unlock tables.</summary>
public readonly record struct GuideCondition(GuideOpenCondition Kind, int Number)
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// The cast accepts a number that the enum doesn't list; Holds then returns null.
    /// </summary>
    public static GuideCondition Of(int kind, int number) => new((GuideOpenCondition)kind, number);

    /// <summary>The numbers of a table cell, which are joined by "_".</summary>
    public static List<int> Numbers(string? cell) =>
        [.. (cell ?? "").Split('_', StringSplitOptions.RemoveEmptyEntries).Select(part => int.Parse(part, CultureInfo.InvariantCulture))];

    /// <summary>Null for a kind that means nothing by itself.</summary>
    public bool? Holds() => Kind switch
    {
        GuideOpenCondition.NoLimited or GuideOpenCondition.None or GuideOpenCondition.EnterActivity => true,
        GuideOpenCondition.FirstWorldFinishLevel => Player.GetFirstWorldLevelFinishCount() >= Number,
        GuideOpenCondition.SecondWorldFinishLevel => Player.GetSecondWorldLevelFinishCount() >= Number,
        GuideOpenCondition.FinishLevel => Player.GetLevelCompleteCount() >= Number,
        GuideOpenCondition.FinishCity => Player.GetCityCompleteCount() >= Number,
        GuideOpenCondition.SpecifyLevel => Player.GetFinishStatus((PuzzleName)Number),
        GuideOpenCondition.SpecifyCityFinishFreeLevel => AreFreeLevelsFinished((City)Number),
        GuideOpenCondition.FinishSomeGuide => GuideHelper.Instance.IsGuideFinished((GuideIdType)Number),
        GuideOpenCondition.CharacterLevelValue => CharacterDataManager.Instance.IsHaveCharacterLevelBiggerThanLevel(Number),
        GuideOpenCondition.CharacterStarValue => CharacterDataManager.Instance.IsHaveCharacterStarBiggerThanStar(Number),
        _ => null,
    };

    /// <summary>
    /// Looks in the first world, then in the second; a city found in neither gives false. Only an
    /// unfinished free level blocks: levels of other modes and ids without data are passed over.
    /// </summary>
    private static bool AreFreeLevelsFinished(City city) =>
        (Player.GetCityById(city) ?? Player.GetSecondWorldCityById(city)) is { } data && data.LevelIdList.TrueForAll(
            id => Player.GetLevelDataById((PuzzleName)id) is not { PlayMode: PlayMode.PlayMode_Free, IsFinish: false });
}
