using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What characters are worth together in a scored level.</summary>
/// <param name="Shares">Pairs of a main property and its share in percent; other characters can't come.</param>
/// <param name="Garden">What the garden gives each character.</param>
internal sealed record CharacterTeam(string Shares, int Slots, float Garden)
{
    private readonly List<(int Property, int Percent)> shares = IntPairs.Parse(Shares);

    /// <summary>Null when a character is not the player's, can't come, comes twice, or is one too many.</summary>
    public float? ScoreOf(Player player, List<int> characters)
    {
        if (characters.Count == 0 || characters.Count > Slots || characters.Distinct().Count() < characters.Count) return null;

        var scores = characters.ConvertAll(id => Character.Find(player, id) is { IsOwned: true } character ? ScoreOf(character) : null);
        return scores.Contains(null) ? null : scores.Sum();
    }

    private float? ScoreOf(Character character)
    {
        var (info, property) = (character.Info(), character.Row.MainProperty);
        if (shares.Find(share => share.Property == property) is not { Percent: > 0 and var percent }) return null;

        return CharacterScore.Of(
            info.baseAttribList[property - 1], info.curViewAttributes.FirstOrDefault(), info.curAstrologyAttributes, percent, Garden).Total;
    }
}
