using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Fills in how a player of some practice builds a scored level.</summary>
internal static class ScoredBuilding
{
    /// <param name="shares">Pairs of a main property and its share in percent; other characters can't come.</param>
    /// <returns>Null when the player has nobody to take along.</returns>
    public static T? Build<T>(EconomyGame game, T result, int level, string shares, int slots)
        where T : ReqChallengeLevel
    {
        var pieces = LocalModelManager.Instance.LevelConfig_Level.GetBeanById(level)!.PieceNum;
        result.levelId = level;
        result.fightList = Choose(game, IntPairs.Parse(shares), slots);
        (result.combo, result.greatCombo, result.upCombo) = (pieces / 4, pieces / 8, pieces / 4);
        result.good = pieces - result.combo - result.greatCombo - result.upCombo;
        return result.fightList.Count > 0 ? result : null;
    }

    private static List<int> Choose(EconomyGame game, List<(int Property, int Percent)> shares, int slots) =>
    [
        .. game.Characters.Select(character => (character.id, Score: character.mainUp * ShareOf(character.id, shares)))
            .Where(character => character.Score > 0).OrderByDescending(character => character.Score).Take(slots)
            .Select(character => character.id),
    ];

    private static int ShareOf(int character, List<(int Property, int Percent)> shares) => shares
        .Find(share => share.Property == LocalModelManager.Instance.Charactors_Charactor.GetBeanById(character)!.MainProperty).Percent;
}
