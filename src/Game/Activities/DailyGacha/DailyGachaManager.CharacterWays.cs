/*
 * Tells whether a character can be won now, here or in the timed gacha. Kits and characters of
 * this gacha are looked up first, and the timed one is asked only about those not found here.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The characters that it gives.</summary>
public sealed partial class DailyGachaManager : ICharacterGiver
{
    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    bool ICharacterGiver.IsBehind(CharacterGetManner manner) => manner == CharacterGetManner.DailyGaCha;

    /// <summary>
    /// MannerData holds the number of the kit that the character belongs to.
    /// </summary>
    WayStatus? ICharacterGiver.StatusOf(CharacterGetManner manner, CharacterData data) =>
        KitIdsAll.Contains(data.MannerData)
            ? new(IsEnd((Kit)data.MannerData), IsActivated((Kit)data.MannerData), WayStatus.Gone.TipId)
            : TimedStatusOf(data);

    /// <summary>
    /// Follows StatusOf, so a running timed gacha counts as well.
    /// </summary>
    bool ICharacterGiver.GivesSecondForm(CharacterData data) =>
        ((ICharacterGiver)this).StatusOf(CharacterGetManner.DailyGaCha, data) is { IsRunning: true };

    bool ICharacterGiver.IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin)
    {
        if (origin == WayOrigin.UnivPieceDialog) return IsActivated();
        // The kit dialog is matched by kit number, other origins by the character's own id.
        var (usual, timed, key) = origin == WayOrigin.KitDialog
            ? (KitIdsAll, Timed.TimeUpKitIds, data.MannerData)
            : (CharsAll, Timed.TimeUpCharIds, data.Id);
        // A match here is final: if the draw is not running, the result is false even when the
        // timed gacha has the same key.
        if (usual.Contains(key)) return IsActivated() && CharsAll.Contains(data.Id);
        return timed.Contains(key) && Timed.IsCurrentCharacterCanOpenInTimeUp(data.Id);
    }

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source switch
        {
            ActivityTypeCharacterEnum.DailyGacha => (IsActivated(kit), IsEnd(kit)),
            ActivityTypeCharacterEnum.DailyGachaUp => (IsUpActivated(kit), Banner.IsOver(kit)),
            _ => null,
        };

    /// <summary>The timed gacha brings back what this one no longer has.</summary>
    private static WayStatus TimedStatusOf(CharacterData data)
    {
        var tip = WayStatus.Gone.TipId;
        // The kit decides before the character: once the kit is listed, the character's own id is
        // not looked up.
        if (Timed.TimeUpKitIds.Contains(data.MannerData))
            return WayStatus.While(Timed.IsCurrentKitCanOpenInTimeUp((Kit)data.MannerData), tip);
        return Timed.TimeUpCharIds.Contains(data.Id)
            ? WayStatus.While(Timed.IsCurrentCharacterCanOpenInTimeUp(data.Id), tip)
            : WayStatus.Gone;
    }
}
