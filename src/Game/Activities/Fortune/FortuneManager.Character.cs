using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The character whose pieces the tower and its wheel give, and its two heads.</summary>
public sealed partial class FortuneManager
{
    public int charactorID => MetaData.CharactorID;

    public int normalHeadId => MetaData.NormalHeadId;

    public int herHeadId => MetaData.HerHeadId;

    public CharactorData? Charactor => CharactorDataManager.Instance.GetCharactorDataById(charactorID);

    private static CharactorDataManager Characters => CharactorDataManager.Instance;

    public string GetNormalCharactorName() => Texts.Get(MetaData.NormalCharactorNameId);

    public string GetHerCharactorName() => Texts.Get(MetaData.HerCharactorNameId, GetNormalCharactorName());

    public string GetNormalHeadName() => Texts.Get(MetaData.NormalHeadNameId, GetNormalCharactorName());

    public string GetHerHeadName() => Texts.Get(MetaData.HerHeadNameId, GetNormalCharactorName());

    /// <summary>The player has the first form, or could have it; the tower then gives pieces of the second.</summary>
    public bool IsShowCharactorSecondData() => MetaData.SupportMutiCharatcor == 1 && Charactor is { isLevelCharactor: true } character
        && (character.IsUnLockedByLevel(CharactorLevel.First) || character.IsCanUnlockFirstLevel());

    /// <summary>The form whose pieces the tower gives now.</summary>
    public CharactorLevel GetPieceForm() => IsShowCharactorSecondData() ? CharactorLevel.Second : CharactorLevel.First;

    /// <summary>After the end the player gets the heads for which the pieces suffice.</summary>
    public void TryUnlockAvatar()
    {
        if (Charactor is not { } character) return;

        var ownsSecond = character.IsUnLockedByLevel(CharactorLevel.Second);
        var getsSecond = character.needHerHeadPieceCount > 0 && ownsSecond && character.IsHeterochromiaHeadCanUnLock();
        var getsNormal = character.needNormalHeadPieceCount > 0 && character.IsUnLocked() && character.IsNormalHeadCanUnLock();
        if (getsSecond) UnlockHead(isSecond: true);
        if (getsNormal) UnlockHead(isSecond: false);
    }

    /// <summary>Trades pieces for a head, which the player then wears.</summary>
    public void UnlockHead(bool isSecond)
    {
        if (Charactor is not { } character) return;

        if (PlayerHeadManager.Instance.GetPlayerHeadDataById(isSecond ? herHeadId : normalHeadId) is { } head)
        {
            if (Enum.TryParse<PlayerIcon>(head.headIconName, out var icon)) Player.SetPlayerIcon(icon);
            Player.SetLuckyHeadUnLockState(true, head.headIconName);
        }

        if (isSecond)
        {
            Characters.ChangeHerHeadPieceCountBy(charactorID, -character.needHerHeadPieceCount);
            Characters.UnLockCharactorHeterochromiaHeadById(charactorID);
        }
        else
        {
            Characters.ChangeNormalHeadPieceCountBy(charactorID, -character.needNormalHeadPieceCount);
            Characters.UnLockCharactorNormalHeadById(charactorID);
        }
    }
}
