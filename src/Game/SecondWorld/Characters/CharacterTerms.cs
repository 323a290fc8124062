using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>By what a scored level weighs characters. Each kind of scored level brings its own.</summary>
/// <param name="Shares">What the level counts of each main property, in percent. Characters of other properties can't come.</param>
/// <param name="Garden">What the garden adds to each character.</param>
public sealed record CharacterTerms(IReadOnlyDictionary<int, int> Shares, float Garden)
{
    /// <summary>The championships' bonus for all characters, in thousandths.</summary>
    public int Guard { get; init; }

    /// <summary>The championships' bonus for one constellation, in thousandths.</summary>
    public (CharacterConstellation Constellation, int Bonus)? Favoured { get; init; }
}
