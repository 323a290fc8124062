using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The characters that it gives.</summary>
public sealed partial class ClimbTowerAroundWorldActivityManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.ClimbTowerActivity;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        GetLevelKitId() == data.MannerData ? new(IsEnd(), IsActived(), TextId.CharacterTowerLocked) : null;

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        IsActived();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.ClimbTowerActivity ? (IsOpen(), IsEnd()) : null;
}
