/*
 * Turns the numbers of a task into the texts for its title, its needs and the reason why it is
 * closed or a character falls short. The needs come as a level and a pair of stars and sparks, and
 * switches choose the text by which of them are zero.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>What the screens say about tasks.</summary>
internal static class MysteryWords
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static string TitleOf(int task) => Texts.Get(TextId.MysteryTask, task);

    public static string NameOf(City city)
    {
        // A city that is not found in the first lookup is sought in the second world; one found in
        // neither gets text 0.
        var data = Player.GetCityById(city) ?? Player.GetSecondWorldCityById(city);
        return Texts.Get(data?.CityNameId ?? 0);
    }

    /// <summary>The level and the stars that characters need.</summary>
    public static string NeedsOf(MysteryBattleItemData task)
    {
        var (level, (stars, sparks)) = (task.dispatchRoleLevel, task.NeededStars);
        // The order of the cases counts. Level 0 with 3 stars and 0 sparks fits both the
        // third-last and the second case, and the earlier one wins, so no level is named; level 20
        // with the same stars falls through to level and stars.
        return (level, stars, sparks) switch
        {
            (_, 0, 0) => Texts.Get(TextId.MysteryNeedsLevel, level),
            (0, _, 0) => Texts.Get(TextId.MysteryNeedsWholeStars, stars),
            (0, 0, _) => Texts.Get(TextId.MysteryNeedsSparks, sparks),
            (0, _, _) => Texts.Get(TextId.MysteryNeedsStars, stars, sparks),
            (_, _, 0) => Texts.Get(TextId.MysteryNeedsLevelAndStars, level, stars),
            _ => Texts.Get(TextId.MysteryNeedsBoth, level, stars, sparks),
        };
    }

    /// <summary>Tells why a character's stars are not enough.</summary>
    public static string StarsMissingFor(MysteryBattleItemData task) => task.NeededStars switch
    {
        var (stars, sparks) when sparks == 0 => Texts.Get(TextId.MysteryWholeStarsTooFew, stars),
        (0, var sparks) => Texts.Get(TextId.MysterySparksTooFew, sparks),
        var (stars, sparks) => Texts.Get(TextId.MysteryStarsTooFew, stars, sparks),
    };

    /// <summary>The first thing that keeps a task closed.</summary>
    public static string MissingFor(MysteryBaseData task, int characters) =>
        !task.IsLevelFinished ? Texts.Get(TextId.FinishFirst, LevelNames.Of((PuzzleName)task.Row.unlockLevel))
        : !task.IsCityUnlocked ? Texts.Get(TextId.MysteryReachFirst, NameOf((City)task.Row.unlockCity))
        : Texts.Get(TextId.MysteryCharacters, characters, task.Row.unlockRoleCount);
}
