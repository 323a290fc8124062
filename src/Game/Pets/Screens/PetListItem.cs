/*
 * Fills one row of the pet list from a PetData and carries out its buttons. PetListPanel calls
 * Show again after each change it listens for, and the row keeps that pet for the button handlers,
 * so Show has to run before any of them. Inviting and sending away go as requests to
 * PetHomeManager; the row itself changes at the next Show.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>One pet in the list of all, with the buttons that fit its state.</summary>
public sealed class PetListItem : Component
{
    public PetPortrait Portrait = null!;
    public Text NameText = null!;
    public Image Rarity = null!;
    public Text OutputText = null!;
    public Text LimitText = null!;
    public Image PieceImage = null!;
    public Text PieceText = null!;
    public Text StateText = null!;
    public SceneObject Pieces = null!;
    public SceneObject InviteBtn = null!;
    public SceneObject InviteDot = null!;
    public SceneObject RestBtn = null!;
    public SceneObject UnlockBtn = null!;
    public SceneObject GoBtn = null!;
    public SceneObject GiftBtn = null!;

    private PetData pet = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    public void Show(PetData data)
    {
        (pet, Owner.Name) = (data, $"{data.PetId}");
        Portrait.Show(pet);
        NameText.Text = pet.PetName;
        Rarity.Sprite = PetUi.RarityOf(pet);
        OutputText.Text = pet.IsOpen ? Texts.Get(TextId.PetTokensAMinute, pet.OutputTime) : "--";
        LimitText.Text = pet.IsOpen ? Texts.Get(TextId.PetSearchesUpTo, $"{pet.LimitTime} {Texts.Get(TextId.Hours).Trim()}") : "--";
        PieceImage.Sprite = PetUi.IconOf(pet.PetNormalUnlockType);
        PieceText.Text = $"{pet.PieceCount}/{pet.PetNormalUnlockNeedCount}";
        StateText.Text = Texts.Get(StateOf(pet));
        // Being listed is enough to end the pet's mark as new.
        pet.IsNew = false;
        // The row as a whole can be tapped just for a pet the player owns.
        Get<Button>()!.Enabled = pet.IsUnlocked;
        ShowButtons();
    }

    /// <summary>
    /// The first match wins, so the order matters: an owned pet is at home or free whatever its
    /// other flags say, and one that is not open yet is never called ready.
    /// </summary>
    private static int StateOf(PetData pet) => pet switch
    {
        { IsUnlocked: true, InviteStatus: true } => TextId.PetIsAtHome,
        { IsUnlocked: true } => TextId.PetIsFree,
        { IsOpen: false } => TextId.TaskNotOpenYet,
        { IsCanUnlock: true } => TextId.PetIsReady,
        _ => TextId.PetIsLocked,
    };

    private void ShowButtons()
    {
        // An invitation needs an owned pet that is not at home and at least one pet point. The
        // point need not be free: with all taken the button still shows, and OnInvite tells the
        // player that there is no place.
        var (isOwned, canInvite) = (pet.IsUnlocked, pet is { IsUnlocked: true, InviteStatus: false } && Home.GetAllPetPoints().Count > 0);
        Pieces.SetActive(!isOwned && pet.IsOpen);
        InviteBtn.SetActive(canInvite);
        // The dot asks for more than the button: a free point that also has time.
        InviteDot.SetActive(canInvite && Home.GetFreePoint() is { } point && point.HasTime());
        RestBtn.SetActive(isOwned && pet.InviteStatus);
        GiftBtn.SetActive(isOwned);
        UnlockBtn.SetActive(pet.IsCanUnlock);
        GoBtn.SetActive(pet is { IsOpen: true, UnlockStateValue: PetUnlockStatus.Locked });
    }

    private void OnLook() => PetShowManager.Instance.ShowPet(pet.PetId);

    private void OnGo() => PetUi.OpenWay(pet);

    private void OnInvite()
    {
        // Looks for the free point at the tap, since it may have been taken after the row was
        // drawn.
        if (Home.GetFreePoint() is { } point) Home.RequestInvitePet(pet.PetId, point.id, PetUi.TellMove);
        else HomeUi.Tell(Texts.Get(TextId.NoPlaceForPet));
    }

    /// <summary>
    /// The request hangs on the dialog's cancel action, so sending the pet away is the cancel
    /// choice there.
    /// </summary>
    private void OnRest() => UIManager.Instance.ShowCommonProgressDialog(
        Texts.Get(TextId.AskPetToRest, pet.PetName), $"{Texts.Get(TextId.PetsAtHomeCount)} {PetUi.HomeCount}",
        Texts.Get(TextId.PetStays), Texts.Get(TextId.PetRests), cancelAction: () => Home.RequestSendPetAway(pet.PetId, PetUi.TellMove));
}
