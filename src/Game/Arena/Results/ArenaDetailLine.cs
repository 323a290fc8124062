/*
 * Describes the figures of a battle as data, so that one kind of row can show them all. A line
 * pairs a caption with a function for the text and an optional one for the number behind it.
 * ArenaDetailRow.Show runs both for each side, sets the arrow where the player's number is smaller
 * and fills the share from the two numbers. Without a number both sides count as 0, so no arrow
 * shows and the share is 0.5.
 */
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One figure of a battle: its name, its words, and what makes it better; null for one that can't be compared.</summary>
internal sealed record ArenaDetailLine(int Caption, Func<MatchScoreData, string> Text, Func<MatchScoreData, double>? Value = null)
{
    /// <summary>The scores, whose first is the sum of the next three.</summary>
    public static readonly ArenaDetailLine[] Scores =
    [
        Number(TextId.ArenaTotalScore, side => side.totalScore),
        Number(TextId.ArenaModelScore, side => side.modelScore),
        Number(TextId.ArenaCharacterScore, side => side.charactorScore),
        Number(TextId.ArenaTimeScore, side => side.timeScore),
        Number(TextId.ArenaPower, side => side.totalBuildPower),
    ];

    /// <summary>What the scores are made of.</summary>
    public static readonly ArenaDetailLine[] Parts =
    [
        new(TextId.ArenaModelScore, ArenaScores.ModelOf),
        Rate(TextId.ArenaTagBonus, side => side.titleAddRate),
        Rate(TextId.GardenBonus, side => side.treeAddRate),
        new(TextId.ArenaCollection, side => CharacterUi.Percent(side.buffAddRate), side => side.buffAddRate),
        new(TextId.ArenaTimeScore, ArenaScores.Time, side => side.timeScore),
        new(TextId.ArenaCharacterScore, ArenaScores.CharacterOf),
        new(TextId.ArenaCharacterLevel, side => Texts.Get(TextId.KitCharacterLevel, side.charactorLevel), side => side.charactorLevel),
        new(TextId.ArenaStars, side => $"{side.starLevel}/{side.maxStarLevel}", side => side.starLevel),
        new(TextId.ArenaKnowledge, side => $"+{side.viewLevel}", side => side.viewLevel),
        Rate(TextId.ArenaStarRoad, side => side.astrologyAddRate),
        new(TextId.PetHome, side => Texts.Get(TextId.KitCharacterLevel, Math.Max(side.homeLevel, 0)), side => side.homeLevel),
    ];

    /// <summary>
    /// The text drops the fraction but the comparison keeps it: 1200.2 against 1200.9 reads as 1200
    /// twice, yet the first still counts as weaker.
    /// </summary>
    private static ArenaDetailLine Number(int caption, Func<MatchScoreData, double> value) =>
        new(caption, side => Texts.Number((int)value(side)), value);

    private static ArenaDetailLine Rate(int caption, Func<MatchScoreData, double> value) =>
        new(caption, side => ArenaPowerBox.Percent(value(side)), value);
}
