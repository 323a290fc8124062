/*
 * Answers, only through ICharacterGiver, whether the championships give a character, using their
 * running and end states. StateOf returns null for other sources.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The characters that it gives.</summary>
public sealed partial class ChampionshipsManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.Championships;

    /// <summary>
    /// The manner is not checked here; IsBehind is what tells whether it belongs to the
    /// championships.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        new(IsEnd(), IsActivatedByCharId(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => IsActivatedAndContainCharId(data.Id);

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Championships ? (IsActivatedByCharId((int)character), IsEnd()) : null;
}
