namespace Brenvale.Game.Characters;

/// <summary>The link between a level and the character that can be placed in its finished model.</summary>
/// <param name="limitLevel">The level that the character needs first.</param>
public sealed record LevelToCharacterConfig(
    PuzzleName levelId, CharacterEnum charactorId, bool isOpen, ActivityTypeCharacterEnum activityTypeCharacterEnum, int limitLevel);
