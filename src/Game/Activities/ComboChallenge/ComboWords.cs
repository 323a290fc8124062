/*
 * Translates a grade into the localised word that praises it.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The word that praises a placement.</summary>
internal static class ComboWords
{
    /// <summary>
    /// Names do not line up: Super reads CombosExcellent, while Excellent reads CombosPerfect.
    /// Unlisted grades read CombosGood.
    /// </summary>
    public static string Of(ComBosType grade) => Texts.Get(grade switch
    {
        ComBosType.Excellent => TextId.CombosPerfect,
        ComBosType.Super => TextId.CombosExcellent,
        ComBosType.Great => TextId.CombosGreat,
        _ => TextId.CombosGood,
    });
}
