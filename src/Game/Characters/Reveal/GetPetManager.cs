/*
 * Holds the pet to celebrate, enters the reveal state and, on exit, picks the way back from the
 * state before it.
 */
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>Celebrates a pet that the player just got.</summary>
public sealed class GetPetManager : RevealManager<GetPetManager>
{
    public PetEnum CurrentCharacter { get; set; }

    public void ShowPet(PetEnum pet)
    {
        CurrentCharacter = pet;
        GameApp.State.ActiveState(StateName.GetPetState);
    }

    public override void ExitGetCharacterState()
    {
        // Set before the state change below, so that the flag is in place when the house is
        // entered.
        if (CameFrom == StateName.SmallHouseState) SmallHouseManager.Instance.IsSmallHouseSceneNeedLow = true;

        if (CameFrom == StateName.PetShowState) PetShowManager.Instance.ShowPet(CurrentCharacter);
        else if (CameFrom is StateName.PetHomeState or StateName.CharactorShowState or StateName.SmallHouseState)
            GameApp.State.ActiveState(CameFrom);
        else ExitToMyWorld();
    }
}
