namespace Brenvale.Game.SecondWorld;

/// <summary>The input of the character choice.</summary>
/// <param name="IsReplay">The level is played again from its result.</param>
public sealed record CharacterChoice(PuzzleName Level, bool IsReplay = false);
