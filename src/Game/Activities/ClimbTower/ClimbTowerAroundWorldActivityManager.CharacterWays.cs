/*
 * These answers tell the character screens whether the tour is the way to a character, and whether
 * it is running or over.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The characters that it gives.</summary>
public sealed partial class ClimbTowerAroundWorldActivityManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.ClimbTowerActivity;

    /// <summary>
    /// Matches on the kit id kept in MannerData; null means that this tour does not give the
    /// character.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        GetLevelKitId() == data.MannerData ? new(IsEnd(), IsActivated(), TextId.CharacterTowerLocked) : null;

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        IsActivated();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.ClimbTowerActivity ? (IsOpen(), IsEnd()) : null;
}
