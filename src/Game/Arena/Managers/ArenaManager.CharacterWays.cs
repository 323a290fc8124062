/*
 * Tells the character screens whether the ways through the arena and its shop are available, which
 * depends on the arena being open.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Arena;

/// <summary>The characters that it gives.</summary>
public sealed partial class ArenaManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner is CharacterGetManner.Arena or CharacterGetManner.ArenaShop;

    /// <summary>
    /// A closed arena counts as not running but not as ended, whereas StateOf reports it as ended.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        WayStatus.While(IsOpen() == ArenaOpenState.OPEN) with { IsEnded = false };

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source is ActivityTypeCharacterEnum.Arena or ActivityTypeCharacterEnum.ArenaShop
            ? (IsOpen() == ArenaOpenState.OPEN, IsOpen() != ArenaOpenState.OPEN) : null;
}
