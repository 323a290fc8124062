namespace Brenvale.Game.Characters;

/// <summary>The link between a level and the character that can be placed in its finished model.</summary>
/// <param name="LimitLevel">The level that the character needs first.</param>
public sealed record LevelToCharacterConfig(
    PuzzleName LevelId, CharacterEnum CharacterId, bool IsOpen, ActivityTypeCharacterEnum ActivityTypeCharacterEnum, int LimitLevel);
