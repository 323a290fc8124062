/*
 * Hands the player the pieces that Tock's pet needs for its normal unlock. The button claims the
 * goods through PlayerDataManager, whose answer comes back to Finish; only a successful claim is
 * recorded, hides the panel and raises PetPiecesClosed.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Pets;

/// <summary>Gives the pieces of Tock's pet, once, before its guide.</summary>
public sealed class PetReceivePiecePanel : Component
{
    public Image PieceImage = null!;
    public Text PieceCount = null!;

    private bool isTaking;

    private static PetData Pet => PetDataManager.Instance.GetPetDataByPetId(PetEnum.PNCM)!;

    protected override void OnStart()
    {
        PieceImage.Sprite = PetUi.IconOf(Pet.PetNormalUnlockType);
        PieceCount.Text = Texts.Times(Pet.PetNormalUnlockNeedCount);
    }

    private void OnReceiveBtnClick()
    {
        if (isTaking) return;

        isTaking = true;
        PlayerDataManager.Instance.AddGoods(
            Pet.PetNormalUnlockType, Pet.PetNormalUnlockNeedCount, callBack: Finish, isClaimedInCallback: true);
    }

    private void Finish(bool isTaken)
    {
        isTaking = false;
        // After a failed claim the panel stays open, and with the flag cleared above the button
        // works again.
        if (!isTaken) return;

        // Recorded before the signal is raised, so that its listeners already find the pieces
        // marked as received.
        CharacterDataManager.Instance.SetIsPetPieceReceived(true);
        UIManager.Instance.HideUI(GameState.PetReceivePiecePanel);
        CharacterDataManager.Instance.PetPiecesClosed.Raise();
    }
}
