/*
 * Answers where a character can be obtained by comparing its id with CharacterID and checking
 * whether the tower is open, activated or ended.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The characters that it gives.</summary>
public sealed partial class FortuneManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.Fortune;

    /// <summary>
    /// Another character gets Gone; the tower's own gets a new status that borrows only Gone's tip.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        CharacterID == data.Id
            ? new(!GetIsFunctionOpen() || IsEnd(), GetIsFunctionUnlock(), WayStatus.Gone.TipId)
            : WayStatus.Gone;

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        IsActivated();

    /// <summary>
    /// Without activation this holds for every character, afterwards only for the tower's own.
    /// </summary>
    bool ICharacterGiver.ListsWay(CharacterData data) => !IsActivated() || CharacterID == data.Id;

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => CharacterID == data.Id && IsActivated();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Fortune ? (IsActivated(), IsEnd()) : null;
}
