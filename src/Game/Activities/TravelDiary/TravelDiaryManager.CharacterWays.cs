using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The characters that it gives.</summary>
public sealed partial class TravelDiaryManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.TravelDiary;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        GetCharactorID() == data.Id ? new(IsEnd(), IsActived(), WayStatus.Gone.TipId) : WayStatus.Gone;

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        IsActived();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.TravelDiary ? (IsActived(), IsEnd()) : null;
}
