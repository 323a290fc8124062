/*
 * Tells the character screens whether the diary is a way to get a character, from its configured
 * character and its open state.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The characters that it gives.</summary>
public sealed partial class TravelDiaryManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.TravelDiary;

    /// <summary>
    /// Any character but the configured one is Gone, even while the diary runs.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        GetCharacterID() == data.Id ? new(IsEnd(), IsActivated(), WayStatus.Gone.TipId) : WayStatus.Gone;

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        IsActivated();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.TravelDiary ? (IsActivated(), IsEnd()) : null;
}
