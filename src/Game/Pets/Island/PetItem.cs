using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One pet that can be invited to a place on the island, or sent away from it.</summary>
public sealed class PetItem : Component
{
    public PetPortrait Portrait = null!;
    public Text petNameText = null!;
    public SceneObject redPointImage = null!;
    public SceneObject playStatusObj = null!;
    public SceneObject inviteBtn = null!;
    public SceneObject cancelBtn = null!;

    public PetEnum Pet { get; private set; }

    private PetPicker Picker => Owner.GetAbove<PetPicker>()!;

    public void Show(PetData pet)
    {
        Pet = pet.m_PetId;
        Portrait.Show(pet);
        petNameText.Text = pet.PetName;
        redPointImage.SetActive(pet.IsNew);
        pet.IsNew = false;
        playStatusObj.SetActive(pet.InviteStatus);
        cancelBtn.SetActive(pet.InviteStatus);
        inviteBtn.SetActive(!pet.InviteStatus);
    }

    public void OnInviteBtnClick() => Picker.Invite(Pet);

    public void OnCancelBtnClick() => Picker.SendAway(Pet);
}
