using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The characters that it gives.</summary>
public sealed partial class SecondWorldManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.SecondWorldCityGift;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        GetSecondWorldIsUnlock() ? new(false, HasGiftCity(data)) : new(true, false);

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        GetSecondWorldIsUnlock();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.SecondWorldCityGift ? (GetSecondWorldIsUnlock(), !GetSecondWorldIsUnlock()) : null;

    private bool HasGiftCity(CharactorData data) =>
        data.Ways.FirstOrDefault(way => way.Manner == CharactorGetManner.SecondWorldCityGift) is not { } gift
        || gift.Values.Intersect(GetCityList()).Any();
}
