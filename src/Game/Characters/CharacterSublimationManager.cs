/*
 * Gives one shared place to ask which character belongs to a level and whether a red dot is due.
 * The answers are constants: false for the checks and null for the lookups, whatever level is
 * passed.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Links levels to their characters.</summary>
public sealed class CharacterSublimationManager : InnerSingleton<CharacterSublimationManager>
{
    [Pending("characters")]
    public bool IsRedDotByAllKit() => false;

    [Pending("characters")]
    public bool IsRedDotByEveryLevel(PuzzleName level) => false;

    [Pending("characters")]
    public bool IsRedDotByEveryLevelShowLog(PuzzleName level) => false;

    [Pending("characters")]
    public bool GetLevelSublimateState(PuzzleName level) => false;

    /// <summary>
    /// Returns false without calling retry, so a caller must not wait for that callback.
    /// </summary>
    [Pending("characters")]
    public bool StopOpenLevelOne(PuzzleName level, Action retry, Kit kit) => false;

    /// <summary>
    /// Created once with the manager and never replaced; GetLevelSublimateState above answers by
    /// itself and does not consult it.
    /// </summary>
    [Pending("characters")]
    public CharacterSublimationData characterSublimationData { get; } = new();

    [Pending("characters")]
    public CharacterEnum? GetCharacterOf(PuzzleName level) => null;

    /// <summary>The level's character, if it is open, unlocked and chosen to be shown in the player's world.</summary>
    [Pending("characters")]
    public CharacterEnum? GetCharacterShownIn(PuzzleName level) => null;

    [Pending("characters")]
    public LevelToCharacterConfig? GetLevelToCharacterConfig(PuzzleName puzzleName) => null;
}
