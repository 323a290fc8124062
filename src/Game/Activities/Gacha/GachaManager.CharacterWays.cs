using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The characters that it gives.</summary>
public sealed partial class GachaManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.GaCha;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        kitIds.Contains(data.MannerData)
            ? new(IsEnd((Kit)data.MannerData), IsActived(), WayStatus.Gone.TipId)
            : WayStatus.Gone;

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        IsActived() && (origin == WayOrigin.UnivPieceDialog || IsCharactorActived(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => kitIds.Contains(data.MannerData) && IsActived();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Gache ? (IsActived(), IsEnd()) : null;
}
