using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The characters that it gives.</summary>
public sealed partial class FortuneManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.Fortune;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        charactorID == data.Id
            ? new(!GetIsFunctionOpen() || IsEnd(), GetIsFunctionUnlock(), WayStatus.Gone.TipId)
            : WayStatus.Gone;

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        IsActived();

    bool ICharacterGiver.ListsWay(CharactorData data) => !IsActived() || charactorID == data.Id;

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => charactorID == data.Id && IsActived();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Fortune ? (IsActived(), IsEnd()) : null;
}
