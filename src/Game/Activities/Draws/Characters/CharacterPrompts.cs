using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Tells the player, once for each form, that the pieces are enough to unlock it.</summary>
public static class CharacterPrompts
{
    /// <summary>Opens the prompt of the first character that has one due.</summary>
    /// <param name="keyPrefix">Begins the keys under which this device remembers the prompts.</param>
    public static bool Show(IEnumerable<int> characters, string keyPrefix = "Charactor")
    {
        foreach (var character in characters.Select(CharacterDataManager.Instance.GetCharacterDataById).OfType<CharacterData>())
        {
            foreach (var form in UnlockableForms(character))
            {
                var wasShown = new StoredInt($"{keyPrefix}_{character.CharacterEnum}_{form}_ShowVal", KeyStore.Account);
                if (wasShown.IsSet) continue;

                wasShown.IsSet = true;
                UIManager.Instance.ShowUIWithInputData(GameState.FortuneGetPlayerPanel, UIGroup.SECOND,
                    new object[] { character.Id, form });
                return true;
            }
        }

        return false;
    }

    private static IEnumerable<CharacterForm> UnlockableForms(CharacterData character)
    {
        if (!character.IsCanUnlock() || character.IsAllLevelUnlocked()) yield break;

        if (!character.IsLevelCharacter || character.IsCanUnlockFirstLevel()) yield return CharacterForm.First;
        if (character.IsCanUnlockSecondLevel()) yield return CharacterForm.Second;
    }
}
