/*
 * Answers for the mystery store as a source of characters, using whether the store is active and
 * whether it has ended. The character asked about makes no difference to the answers.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Store;

/// <summary>The characters that it gives.</summary>
public sealed partial class SecretDataManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.MysteryStore;

    /// <summary>
    /// Ended comes first and active second here, while StateOf below returns them the other way
    /// round.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        new(IsMysteryStoreEnd(), IsMysteryStoreActivated());

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => IsMysteryStoreActivated();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.MysteryStore ? (IsMysteryStoreActivated(), IsMysteryStoreEnd()) : null;
}
