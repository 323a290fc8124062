/*
 * Ties the seven-day sign-in to the character ways: its status follows IsActivated, whichever
 * manner or character is asked about.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The characters that it gives.</summary>
public sealed partial class SevenSignManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.SevenSign;

    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        WayStatus.While(IsActivated());
}
