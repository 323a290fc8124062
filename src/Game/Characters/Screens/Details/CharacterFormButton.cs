using Brenvale.Engine;
using Brenvale.Game.Arena;

namespace Brenvale.Game.Characters;

/// <summary>Switches between a character's two forms, or leads to the second one while it is locked.</summary>
public sealed class CharacterFormButton : Component
{
    public Text BtnNameText = null!;
    public SceneObject CollectionRedDot = null!;

    private CharactorData data = null!;

    private static CharactorShowManager Shows => CharactorShowManager.Instance;

    private bool ShowsFirst => Shows.GetCurrentShowCharactorLevel(data.characterEnum) == CharactorLevel.First;

    public void Show(CharactorData character)
    {
        data = character;
        Owner.SetActive(data.isLevelCharactor);
        BtnNameText.Text = Texts.Get(ShowsFirst ? TextId.CharacterSecondForm : TextId.CharacterFirstForm);
        CollectionRedDot.SetActive(data.HasUnseenSecondForm() || (data.GetManner == CharactorGetManner.Arena
            ? ArenaManager.Instance.IsCanUnlockCharactor(data.Id)
            : data.IsCanUnlockSecondLevel()));
    }

    public void OnClickCollectionBtn()
    {
        data.SetUnseenSecondForm(false);
        Show(data);
        if (data.IsUnLockedByLevel(CharactorLevel.Second)) SwitchTo(ShowsFirst ? CharactorLevel.Second : CharactorLevel.First);
        else if (data.GetManner == CharactorGetManner.Arena) CharacterUi.OfferInArena(data);
        else CharacterUi.Open(GameState.CharacterUnlockSecondDialog, data.Id);
    }

    public void SwitchTo(CharactorLevel form)
    {
        Shows.SetCurrentShowCharactorLevel(data.characterEnum, form);
        Shows.SwitchCharactorLevel(data.characterEnum, form);
        Owner.GetAbove<CharactorDetailsPanel>(withInactive: true)!.Refresh();
    }
}
