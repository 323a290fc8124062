/*
 * Shows a way to the pet of the given character, and hides the whole button unless that pet exists
 * and is still locked. Show stores the character and draws; the listeners set up in OnCreated draw
 * again through InitPetShowInfo. The pet is looked up anew on each draw and click, so no pet state
 * is kept here.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>Leads to the character's pet while that is locked.</summary>
public sealed class CharacterPetButton : Component
{
    public Image PetPieceImg = null!;
    public Text PetPieceCountText = null!;
    public SceneObject PetBtnRedPointObj = null!;

    private CharacterData? data;

    private static PetDataManager Pets => PetDataManager.Instance;

    /// <summary>
    /// Null before the first Show, for a character without a pet, or when the lookup finds none;
    /// the button is then hidden and Open returns null.
    /// </summary>
    private PetData? Pet => data is { IsHavePet: true } ? Pets.GetPetDataByPetId((PetEnum)data.GetPetId) : null;

    public void Show(CharacterData character)
    {
        data = character;
        InitPetShowInfo();
    }

    public void OnPetBtnCallBack() => Open();

    /// <summary>Opens the way to the pet, and returns the panel that unlocks it if it was that one.</summary>
    internal PetUnlockPanel? Open() => Pet is { IsUnlocked: false } pet ? PetUi.OpenWay(pet) : null;

    protected override void OnCreated()
    {
        this.Listen(Pets.PetUnlocked, _ => InitPetShowInfo());
        this.Listen(PetHomeManager.Instance.HomeAnswered, _ => InitPetShowInfo());
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => InitPetShowInfo());
    }

    private void InitPetShowInfo()
    {
        Owner.SetActive(Pet is { IsUnlocked: false });
        if (Pet is not { } pet) return;
        PetBtnRedPointObj.SetActive(data!.IsPetCanUnlock());
        PetPieceImg.Sprite = CharacterUi.IconOf(pet.PetNormalUnlockType);
        PetPieceCountText.Text = Texts.Times(pet.PieceCount);
    }
}
