using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>Leads to the character's pet while that is locked.</summary>
public sealed class CharacterPetButton : Component
{
    /// <summary>The way of a pet that is sold for money.</summary>
    internal const int BoughtPet = 1;

    public Image PetPieceImg = null!;
    public Text PetPieceCountText = null!;
    public SceneObject PetBtnRedPointObj = null!;

    private CharactorData? data;

    private static PetDataManager Pets => PetDataManager.Instance;

    private PetData? Pet => data is { IsHavePet: true } ? Pets.GetPetDataByPetId((PetEnum)data.GetPetId) : null;

    public void Show(CharactorData character)
    {
        data = character;
        InitPetShowInfo();
    }

    public void OnPetBtnCallBack()
    {
        if (Pet is not { } pet || (pet.UnlockStateValue != 0 && !pet.IsCanUnlock)) return;
        if (pet.UnlockStateValue == 0 && IdList.Number(pet.GetMannerPiece) == BoughtPet)
            CharacterUi.Open(GameState.BuyPetPanel, (PetEnum)data!.GetPetId);
        else CharacterUi.Open(GameState.PetUnlockPanel, data!.GetPetId);
    }

    protected override void OnCreated()
    {
        this.Listen(() => ref Pets.PetUnlockActionSuc, PetUnlockActionSuc);
        this.Listen(() => ref PetHomeManager.Instance.OnPetHomeGlobalResDataAction, (_, _) => InitPetShowInfo());
    }

    private void PetUnlockActionSuc(PetEnum pet)
    {
        CharacterUi.Open(GameState.PetNewGetAnimationPanel, pet);
        InitPetShowInfo();
    }

    private void InitPetShowInfo()
    {
        Owner.SetActive(Pet is { IsUnLock: false });
        if (Pet is not { } pet) return;
        PetBtnRedPointObj.SetActive(data!.IsPetCanUnlock());
        PetPieceImg.Sprite = CharacterUi.IconOf(pet.PetNormalUnlockType);
        PetPieceCountText.Text = $"x {pet.PieceCount}";
    }
}
