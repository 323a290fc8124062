using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>
/// Recommends one character for each place of a level: the player's best ones with the score that they should reach, then characters that
/// the player lacks.
/// </summary>
internal sealed class CharacterRecommendation(PuzzleName level)
{
    private readonly int places = World.GetRoleCountByPuzzleName(level);
    private readonly IReadOnlyDictionary<int, int> shares = World.GetLevelPropertyAdd(level);
    private readonly List<(int Property, int Character)> roles = World.GetLevel(level)?.RecommendedRoles ?? [];
    private readonly List<(int Property, int Score)> scores = World.GetLevel(level)?.RecommendedPowers ?? [];

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>Three recommended characters, of which the first shares its property with another, name single characters.</summary>
    private bool NamesCharacters => roles.Count >= 3 && roles.Skip(1).Take(2).Any(role => role.Property == roles[0].Property);

    public List<RecommendRoleData> List()
    {
        var owned = World.GetCharacterList(World.GetCharacterTerms(level));
        var chosen = Choose(owned);
        var rows = chosen.ConvertAll(character => new RecommendRoleData(
            character.Id, true, (int)MathF.Ceiling(World.GetCharacterScore(character.Id)), TakeScore(character.SpecialId)));
        rows = rows.ConvertAll(row => row.Recommended > 0 ? row : row with { Recommended = ConvertScore(row.Character) });
        var missing = roles.Where(role => !owned.Exists(character => character.Id == role.Character));
        return [.. rows, .. missing.Take(places - rows.Count).Select(role => new RecommendRoleData(role.Character, false, 0, 0))];
    }

    /// <summary>Where the level names single characters, a stronger one counts only in place of one of its own property.</summary>
    private List<CharacterData> Choose(List<CharacterData> owned)
    {
        if (!NamesCharacters || owned.Count < places) return [.. owned.Take(places)];

        var open = roles.ToList();
        var named = owned.FindAll(character => open.Remove((character.SpecialId, character.Id)));
        var alike = owned.Except(named).Where(character => open.Remove(open.Find(role => role.Property == character.SpecialId)));
        return [.. named.Concat(alike).Take(places)];
    }

    /// <summary>Each recommended score counts for one character.</summary>
    private int TakeScore(int property)
    {
        var index = scores.FindIndex(score => score.Property == property);
        if (index < 0) return 0;
        var score = scores[index].Score;
        scores.RemoveAt(index);
        return score;
    }

    /// <summary>The highest score that is left, for a character of another property: what counts less must be more.</summary>
    private int ConvertScore(int character)
    {
        if (scores.Count == 0) return 0;
        var (property, score) = scores.MaxBy(each => each.Score);
        scores.Remove((property, score));
        var own = shares.GetValueOrDefault(CharacterDataManager.Instance.GetCharacterDataById(character)!.SpecialId);
        return own > 0 ? (int)MathF.Ceiling((float)score * shares.GetValueOrDefault(property) / own) : score;
    }
}
