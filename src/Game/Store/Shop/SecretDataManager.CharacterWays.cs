using Brenvale.Game.Characters;

namespace Brenvale.Game.Store;

/// <summary>The characters that it gives.</summary>
public sealed partial class SecretDataManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.MysteryStore;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        new(IsMysteryStoreEnd(), IsMysteryStoreActived());

    bool ICharacterGiver.GivesSecondForm(CharactorData data) => IsMysteryStoreActived();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.MysteryStore ? (IsMysteryStoreActived(), IsMysteryStoreEnd()) : null;
}
