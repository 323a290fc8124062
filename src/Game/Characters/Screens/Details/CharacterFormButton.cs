/*
 * Shows which form the player can switch to and acts on the click. With the second form unlocked
 * the click swaps the forms; otherwise it leads to the arena's offer or to the unlock dialog,
 * depending on how the character is obtained.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;

namespace Brenvale.Game.Characters;

/// <summary>Switches between a character's two forms, or leads to the second one while it is locked.</summary>
public sealed class CharacterFormButton : Component
{
    public Text BtnNameText = null!;
    public SceneObject CollectionRedDot = null!;

    private CharacterData data = null!;

    private static CharacterShowManager Shows => CharacterShowManager.Instance;

    private bool ShowsFirst => Shows.GetCurrentShowCharacterLevel(data.CharacterEnum) == CharacterForm.First;

    public void Show(CharacterData character)
    {
        data = character;
        Owner.SetActive(data.IsLevelCharacter);
        // The label names the form that a click leads to, not the one on show.
        BtnNameText.Text = Texts.Get(ShowsFirst ? TextId.CharacterSecondForm : TextId.CharacterFirstForm);
        CollectionRedDot.SetActive(data.HasUnseenSecondForm() || (data.GetManner == CharacterGetManner.Arena
            ? ArenaManager.Instance.IsCanUnlockCharacter(data.Id)
            : data.IsCanUnlockSecondLevel()));
    }

    public void OnClickCollectionBtn()
    {
        // The click counts as having seen the second form, so the mark is cleared and the dot
        // redrawn even if the form stays locked.
        data.SetUnseenSecondForm(false);
        Show(data);
        if (data.IsUnlockedByLevel(CharacterForm.Second)) SwitchTo(ShowsFirst ? CharacterForm.Second : CharacterForm.First);
        else if (data.GetManner == CharacterGetManner.Arena) CharacterUi.OfferInArena(data);
        else CharacterUi.Open(GameState.CharacterUnlockSecondDialog, data.Id);
    }

    public void SwitchTo(CharacterForm form)
    {
        Shows.SetCurrentShowCharacterLevel(data.CharacterEnum, form);
        Shows.SwitchCharacterLevel(data.CharacterEnum, form);
        // The panel's Refresh calls Show on this button again, so the new form must be set before
        // it.
        Owner.GetAbove<CharacterDetailsPanel>(withInactive: true)!.Refresh();
    }
}
