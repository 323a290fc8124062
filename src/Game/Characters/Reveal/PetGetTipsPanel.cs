using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>Names the pet that has just appeared; a tap anywhere leaves the scene.</summary>
public sealed class PetGetTipsPanel : Component
{
    public Text PetName = null!;
    public Image Rarity = null!;

    protected override void OnCreated()
    {
        if (PetDataManager.Instance.GetPetDataByPetId(GetPetManager.Instance.CurrentCharacter) is not { } pet) return;

        PetName.Text = pet.PetName;
        Rarity.Sprite = PetUi.RarityOf(pet);
    }

    private void OnBgClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.PetGetTipsPanel);
        GetPetManager.Instance.ExitGetCharacterState();
    }
}
