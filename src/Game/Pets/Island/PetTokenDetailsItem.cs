/*
 * Fills one row of the places list from a PetPoint: its pet, state, search progress and the
 * fitting button. Inviting goes through the panel above, which is given this row, while sending
 * away goes straight to the panel's picker.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One place in the list of what the pets have found, with the button that fills or frees it.</summary>
public sealed class PetTokenDetailsItem : PetTokenItem
{
    public PetPortrait Portrait = null!;
    public Text StateText = null!;
    public SceneObject Search = null!;
    public SceneObject EmptyPlace = null!;
    public SceneObject ClosedPlace = null!;
    public Image Fill = null!;
    public SceneObject Chosen = null!;
    public SceneObject InviteBtn = null!;
    public SceneObject CancelBtn = null!;

    private PetTokenDetailsPanel Panel => Owner.GetAbove<PetTokenDetailsPanel>()!;

    public override void Show(PetPoint point)
    {
        // Runs before the lines below, which read the inherited Pet.
        base.Show(point);
        PetNameText.Text = Pet?.PetName ?? "";
        Portrait.Owner.SetActive(Pet is not null);
        if (Pet is not null) Portrait.Show(Pet);
        StateText.Text = Texts.Get(StateOf(point));
        Search.SetActive(point.IsOpen());
        EmptyPlace.SetActive(point.IsOpen());
        ClosedPlace.SetActive(!point.IsOpen());
        Fill.FillAmount = point.SearchedShare;
        // An open, free place offers the invitation and an occupied one the cancellation; a closed
        // place without a pet has neither.
        InviteBtn.SetActive(point.IsOpen() && point.IsFree());
        CancelBtn.SetActive(!point.IsFree());
        // Refilling a row also removes its mark.
        Mark(isChosen: false);
    }

    public void Mark(bool isChosen) => Chosen.SetActive(isChosen);

    /// <summary>
    /// The first match wins, so an open place without time left reads as full even when no pet is
    /// there.
    /// </summary>
    private static int StateOf(PetPoint point) => point switch
    {
        _ when !point.IsOpen() => TextId.TaskNotOpenYet,
        _ when !point.HasTime() => TextId.PetPlaceIsFull,
        _ when point.IsFree() => TextId.PetIsFree,
        _ => TextId.PetIsAtHome,
    };

    private void OnInviteBtnClick() => Panel.Choose(this);

    private void OnCancelInviteBtnClick() => Panel.Picker.SendAway((PetEnum)Point.petId);
}
