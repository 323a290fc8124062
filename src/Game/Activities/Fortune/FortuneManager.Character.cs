using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The character whose pieces the tower and its wheel give, and its two heads.</summary>
public sealed partial class FortuneManager
{
    public int CharacterID => MetaData.CharactorID;

    public int NormalHeadId => MetaData.NormalHeadId;

    public int HerHeadId => MetaData.HerHeadId;

    public CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterID);

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public string GetNormalCharacterName() => Texts.Get(MetaData.NormalCharactorNameId);

    public string GetHerCharacterName() => Texts.Get(MetaData.HerCharactorNameId, GetNormalCharacterName());

    public string GetNormalHeadName() => Texts.Get(MetaData.NormalHeadNameId, GetNormalCharacterName());

    public string GetHerHeadName() => Texts.Get(MetaData.HerHeadNameId, GetNormalCharacterName());

    /// <summary>The player has the first form, or could have it; the tower then gives pieces of the second.</summary>
    public bool IsShowCharacterSecondData() => MetaData.SupportMutiCharatcor == 1 && Character is { IsLevelCharacter: true } character
        && (character.IsUnlockedByLevel(CharacterForm.First) || character.IsCanUnlockFirstLevel());

    /// <summary>The form whose pieces the tower gives now.</summary>
    public CharacterForm GetPieceForm() => IsShowCharacterSecondData() ? CharacterForm.Second : CharacterForm.First;

    /// <summary>After the end the player gets the heads for which the pieces suffice.</summary>
    public void TryUnlockAvatar()
    {
        if (Character is not { } character) return;

        var ownsSecond = character.IsUnlockedByLevel(CharacterForm.Second);
        var getsSecond = character.NeedHerHeadPieceCount > 0 && ownsSecond && character.IsHeterochromiaHeadCanUnlock();
        var getsNormal = character.NeedNormalHeadPieceCount > 0 && character.IsUnlocked() && character.IsNormalHeadCanUnlock();
        if (getsSecond) UnlockHead(isSecond: true);
        if (getsNormal) UnlockHead(isSecond: false);
    }

    /// <summary>Trades pieces for a head, which the player then wears.</summary>
    public void UnlockHead(bool isSecond)
    {
        if (Character is not { } character) return;

        if (PlayerHeadManager.Instance.GetPlayerHeadDataById(isSecond ? HerHeadId : NormalHeadId) is { } head)
        {
            if (Enum.TryParse<PlayerIcon>(head.HeadIconName, out var icon)) Player.SetPlayerIcon(icon);
            Player.SetLuckyHeadUnlockState(true, head.HeadIconName);
        }

        if (isSecond)
        {
            Characters.ChangeHerHeadPieceCountBy(CharacterID, -character.NeedHerHeadPieceCount);
            Characters.UnlockCharacterHeterochromiaHeadById(CharacterID);
        }
        else
        {
            Characters.ChangeNormalHeadPieceCountBy(CharacterID, -character.NeedNormalHeadPieceCount);
            Characters.UnlockCharacterNormalHeadById(CharacterID);
        }
    }
}
