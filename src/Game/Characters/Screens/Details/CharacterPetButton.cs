using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Network;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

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
        OpenPetPanel(pet.m_PetId, isSold: pet.UnlockStateValue == 0 && IdList.Number(pet.GetMannerPiece) == BoughtPet);
    }

    /// <summary>Opens the pet's sale or its unlock panel, and returns the latter.</summary>
    internal static PetUnlockPanel? OpenPetPanel(PetEnum pet, bool isSold)
    {
        var state = isSold ? GameState.BuyPetPanel : GameState.PetUnlockPanel;
        return HomeUi.RequirePanel(state) ? CharacterUi.Open(state, isSold ? pet : (object)(int)pet).OrNone()?.Get<PetUnlockPanel>() : null;
    }

    protected override void OnCreated()
    {
        this.Listen(() => ref Pets.PetUnlockActionSuc, _ => InitPetShowInfo());
        this.Listen<NetReply<PetHomeConfigResData>>(
            h => PetHomeManager.Instance.OnPetHomeGlobalResDataAction += h,
            h => PetHomeManager.Instance.OnPetHomeGlobalResDataAction -= h,
            _ => InitPetShowInfo());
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
