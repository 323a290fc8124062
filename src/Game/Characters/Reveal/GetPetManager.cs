using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>Celebrates a pet that the player just got.</summary>
public sealed class GetPetManager : RevealManager<GetPetManager>
{
    public PetEnum CurrentCharactor { get; set; }

    public void ShowPet(PetEnum pet)
    {
        CurrentCharactor = pet;
        GameApp.State.ActiveState(StateName.GetPetState);
    }

    public override void ExitGetCharactorState()
    {
        if (CameFrom == StateName.SmallHouseState) SmallHouseManager.Instance.IsSmallHouseSceneNeedLow = true;

        if (CameFrom == StateName.PetShowState) PetShowManager.Instance.ShowPet(CurrentCharactor);
        else if (CameFrom is StateName.PetHomeState or StateName.CharactorShowState or StateName.SmallHouseState)
            GameApp.State.ActiveState(CameFrom);
        else ExitToMyWorld();
    }
}
