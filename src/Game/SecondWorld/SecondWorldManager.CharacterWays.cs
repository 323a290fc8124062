/*
 * Answers, for the city gift, whether a character can be had in the second world. The world's
 * unlock state decides it, and the cities the player has decide whether the gift is already held.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The characters that it gives.</summary>
public sealed partial class SecondWorldManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.SecondWorldCityGift;

    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        GetSecondWorldIsUnlock() ? new(false, HasGiftCity(data)) : new(true, false);

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        GetSecondWorldIsUnlock();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.SecondWorldCityGift ? (GetSecondWorldIsUnlock(), !GetSecondWorldIsUnlock()) : null;

    /// <summary>
    /// True also when the character has no city gift way. Otherwise one shared city is enough: gift
    /// values 3 and 5 match a city list of 1, 2, 3.
    /// </summary>
    private bool HasGiftCity(CharacterData data) =>
        data.Ways.FirstOrDefault(way => way.Manner == CharacterGetManner.SecondWorldCityGift) is not { } gift
        || gift.Values.Intersect(GetCityList()).Any();
}
