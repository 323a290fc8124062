using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The characters that it gives.</summary>
public sealed partial class DailyGachaManager : ICharacterGiver
{
    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    bool ICharacterGiver.IsBehind(CharactorGetManner manner) => manner == CharactorGetManner.DailyGaCha;

    WayStatus? ICharacterGiver.StatusOf(CharactorGetManner manner, CharactorData data) =>
        KitIdsAll.Contains(data.MannerData)
            ? new(IsEnd((Kit)data.MannerData), IsActived((Kit)data.MannerData), WayStatus.Gone.TipId)
            : TimedStatusOf(data);

    bool ICharacterGiver.GivesSecondForm(CharactorData data) =>
        ((ICharacterGiver)this).StatusOf(CharactorGetManner.DailyGaCha, data) is { IsRunning: true };

    bool ICharacterGiver.IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin)
    {
        if (origin == WayOrigin.UnivPieceDialog) return IsActived();
        var (usual, timed, key) = origin == WayOrigin.KitDialog
            ? (KitIdsAll, Timed.TimeUpKitIds, data.MannerData)
            : (CharsAll, Timed.TimeUpCharIds, data.Id);
        if (usual.Contains(key)) return IsActived() && CharsAll.Contains(data.Id);
        return timed.Contains(key) && Timed.IsCurrentCharactorCanOpenInTimeUp(data.Id);
    }

    (bool IsRunning, bool IsEnded)? ICharacterGiver.StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source switch
        {
            ActivityTypeCharacterEnum.DailyGacha => (IsActived(kit), IsEnd(kit)),
            ActivityTypeCharacterEnum.DailyGachaUp => (IsUpActived(kit), Banner.IsOver(kit)),
            _ => null,
        };

    /// <summary>The timed gacha brings back what this one no longer has.</summary>
    private static WayStatus TimedStatusOf(CharactorData data)
    {
        var tip = WayStatus.Gone.TipId;
        if (Timed.TimeUpKitIds.Contains(data.MannerData))
            return WayStatus.While(Timed.IsCurrentKitCanOpenInTimeUp((Kit)data.MannerData), tip);
        return Timed.TimeUpCharIds.Contains(data.Id)
            ? WayStatus.While(Timed.IsCurrentCharactorCanOpenInTimeUp(data.Id), tip)
            : WayStatus.Gone;
    }
}
