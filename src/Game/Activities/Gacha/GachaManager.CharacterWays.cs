/*
 * Tells the character screens whether the gacha can give a character, judging by the round's kits
 * and characters and by the calendar.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The characters that it gives.</summary>
public sealed partial class GachaManager : ICharacterGiver
{
    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.GaCha;

    /// <summary>
    /// MannerData holds a kit number here: a kit outside the round counts as gone.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        KitIds.Contains(data.MannerData)
            ? new(IsEnd((Kit)data.MannerData), IsActivated(), WayStatus.Gone.TipId)
            : WayStatus.Gone;

    /// <summary>
    /// The universal piece dialog needs only a running gacha; other origins also need the character
    /// in this round.
    /// </summary>
    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) =>
        IsActivated() && (origin == WayOrigin.UnivPieceDialog || IsCharacterActivated(data.Id));

    bool ICharacterGiver.GivesSecondForm(CharacterData data) => KitIds.Contains(data.MannerData) && IsActivated();

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Gache ? (IsActivated(), IsEnd()) : null;
}
