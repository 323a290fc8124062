using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The pets that can take a place on the island, and the one that has it.</summary>
public sealed class PetPicker : Component
{
    private const int MostMoves = 5;
    private const float PauseSeconds = 5;

    private readonly Queue<float> moves = [];

    public SceneObject List = null!;

    /// <summary>Asks to choose a place first.</summary>
    public SceneObject ChooseHint = null!;

    /// <summary>All pets are at home already.</summary>
    public SceneObject EmptyHint = null!;

    private PieceTray cells = null!;

    public int PointId { get; private set; }

    /// <param name="pointId">0 shows the pets that are at home.</param>
    /// <param name="first">The pet that stands first in the list.</param>
    public void Show(int pointId, PetEnum first = PetEnum.None)
    {
        PointId = pointId;
        var pets = PetDataManager.Instance.GetAllUnlockPetDatas()
            .Where(pet => pointId == 0 ? pet.InviteStatus : !pet.InviteStatus || pet.PositionId == pointId)
            .OrderByDescending(pet => pet.PetId == first).ThenByDescending(pet => pet.InviteStatus)
            .ThenByDescending(pet => pet.IsNew).ThenByDescending(pet => pet.PetId).ToList();
        cells.Fill<PetItem, PetData>(pets, (cell, pet) => cell.Show(pet));
        ChooseHint.SetActive(pointId == 0 && pets.Count == 0);
        EmptyHint.SetActive(pointId > 0 && pets.Count == 0);
    }

    public PetItem? Find(PetEnum pet) => cells.Cells<PetItem>().Find(cell => cell.Pet == pet);

    public void Invite(PetEnum pet)
    {
        if (!IsTooFast()) PetHomeManager.Instance.RequestInvitePet(pet, PointId, OnMoved);
    }

    public void SendAway(PetEnum pet)
    {
        if (!IsTooFast()) PetHomeManager.Instance.RequestSendPetAway(pet, OnMoved);
    }

    protected override void OnCreated() => cells = new PieceTray(List, "prefab/UI/PetHome/Pet/PetItem");

    private static void OnMoved(NetReply<PetHomeConfigResData> reply)
    {
        if (PetUi.Accept(reply)) UIManager.Instance.ShowToast(Texts.Get(TextId.LookSaved), yPos: PetUi.ToastY);
    }

    private void OnMorePetsBtnClick()
    {
        HomeUi.Close(GameState.PetTokenDetailsPanel);
        UIManager.Instance.ShowUI(GameState.PetListPanel);
    }

    /// <summary>True, with a word to the player, after many moves in a short time.</summary>
    private bool IsTooFast()
    {
        var now = App.Current.Clock.GameTime;
        while (moves.TryPeek(out var oldest) && oldest < now - PauseSeconds) moves.Dequeue();
        if (moves.Count >= MostMoves)
        {
            UIManager.Instance.ShowToast(Texts.Get(TextId.NotSoFast), yPos: PetUi.ToastY);
            return true;
        }

        moves.Enqueue(now);
        return false;
    }
}
