/*
 * Tells the player which pet has something and offers to go to it. Both buttons pass through
 * OnCloseBtnCallBack, so a ticked box mutes the pop-up for today either way.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Once a day: a pet on the island has something for the player.</summary>
public sealed class PetInteractivePopPanel : PetPanel
{
    public Image PetIconImg = null!;
    public Text PetDescText = null!;
    public Toggle Check = null!;

    protected override GameState State => GameState.PetInteractivePopPanel;

    protected override void Show(PetData pet)
    {
        PetIconImg.Sprite = pet.LoadPetImage();
        PetDescText.Text = Texts.Get(TextId.PetHasSomething, pet.PetName);
    }

    private void OnCloseBtnCallBack()
    {
        if (Check.IsOn) PetPopUp.MuteToday();
        Close();
    }

    private void OnLookBtnCallBack()
    {
        OnCloseBtnCallBack();
        // For a pet that is not on the island, the button only closes the dialog.
        if (Pet is { InviteStatus: true }) PetHomeManager.Instance.OnGotoPet(Pet.PositionId);
    }
}
