using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Takes over a character's form that a shop has sold, and reveals it.</summary>
internal static class CharacterReceipt
{
    public static void HandOver(int id, CharactorLevel form, CharactorInfo info)
    {
        var characters = CharactorDataManager.Instance;
        characters.GetCharactorDataById(id)?.UpdateInfo(info);
        characters.UnLockCharactorById(id);
        GetCharactorManager.Instance.ShowCharctor((CharacterEnum)id, form);
    }
}
