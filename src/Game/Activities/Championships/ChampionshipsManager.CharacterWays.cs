using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The characters that it gives.</summary>
public sealed partial class ChampionshipsManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.Championships;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        new(IsEnd(), IsActivedByCharId(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => IsActivedAndContainCharId(data.Id);

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Championships ? (IsActivedByCharId((int)character), IsEnd()) : null;
}
