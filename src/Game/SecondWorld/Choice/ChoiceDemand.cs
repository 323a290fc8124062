namespace Brenvale.Game.SecondWorld;

/// <summary>What a scored level asks of its characters.</summary>
/// <param name="Property">The main property whose garden adds to every character.</param>
/// <param name="Places">How many characters may come.</param>
/// <param name="Recommended">The score with which plain building is good enough.</param>
/// <param name="Building">The best building by hand in thousandths, which can be repeated without building; 0 before the first.</param>
public sealed record ChoiceDemand(PuzzleName Level, int Property, CharacterTerms Terms, int Places, int Recommended, int Building);
