/*
 * Shows one pet in the picker's list and hands taps on its two buttons to the PetPicker above it,
 * which makes the requests.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One pet that can be invited to a place on the island, or sent away from it.</summary>
public sealed class PetItem : Component
{
    public PetPortrait Portrait = null!;
    public Text PetNameText = null!;
    public SceneObject RedPointImage = null!;
    public SceneObject PlayStatusObj = null!;
    public SceneObject InviteBtn = null!;
    public SceneObject CancelBtn = null!;

    public PetEnum Pet { get; private set; }

    private PetPicker Picker => Owner.GetAbove<PetPicker>()!;

    public void Show(PetData pet)
    {
        Pet = pet.PetId;
        Portrait.Show(pet);
        PetNameText.Text = pet.PetName;
        RedPointImage.SetActive(pet.IsNew);
        // Cleared after the dot is set: the dot shows this time and is gone at the next Show.
        pet.IsNew = false;
        PlayStatusObj.SetActive(pet.InviteStatus);
        // Exactly one of the two buttons is visible, depending on whether the pet is invited.
        CancelBtn.SetActive(pet.InviteStatus);
        InviteBtn.SetActive(!pet.InviteStatus);
    }

    public void OnInviteBtnClick() => Picker.Invite(Pet);

    public void OnCancelBtnClick() => Picker.SendAway(Pet);
}
