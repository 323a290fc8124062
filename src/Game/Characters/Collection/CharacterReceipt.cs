using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Takes over a character's form that a shop has sold, and reveals it.</summary>
internal static class CharacterReceipt
{
    public static void HandOver(int id, CharacterForm form, CharactorInfo info)
    {
        var characters = CharacterDataManager.Instance;
        characters.GetCharacterDataById(id)?.UpdateInfo(info);
        characters.UnlockCharacterById(id);
        GetCharacterManager.Instance.ShowCharacter((CharacterEnum)id, form);
    }
}
