/*
 * Prepares pets for a player of a given stage and opens pet screens with the input they need.
 * Advance unlocks pets through PetDataManager and then gives gifts. TryOpen goes from the special
 * cases to the general ones: first screens that a manager opens itself, then island screens, then
 * those that need only an input object, and it returns false for a state that none of them covers.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Pets;

/// <summary>Gives rich players a hamster with gifts and veterans two more pets, and opens the pets' screens that need an input.</summary>
public sealed class PetPlayerSetup : IPlayerSetup
{
    private const PetEnum Owned = PetEnum.CangShu;
    private const PetEnum Sold = PetEnum.JingLing;

    private static readonly PetEnum[] VeteransPets = [PetEnum.PNCM, PetEnum.KeJi];

    private static PetDataManager Pets => PetDataManager.Instance;

    public void Advance(PlayerStage stage)
    {
        if (stage < PlayerStage.Rich) return;

        // A call with Rich unlocks the hamster alone, and a call with a higher stage only the
        // other two, so a player has all three only after a call for each.
        foreach (var pet in stage == PlayerStage.Rich ? [Owned] : VeteransPets) Unlock(pet);
        new PetDebugOptions().GivePetGifts();
    }

    private static void Unlock(PetEnum id)
    {
        // An unknown pet or one already unlocked is skipped, so repeated calls do not add the
        // price again.
        if (Pets.GetPetDataByPetId(id) is not { } pet || pet.IsUnlocked) return;

        // The unlock is requested from the callback of AddGoods, because the player must hold the
        // price before the pet can be paid for.
        PlayerDataManager.Instance.AddGoods(
            pet.PetNormalUnlockType, pet.PetNormalUnlockNeedCount, callBack: _ => Pets.RequestPetUnlock(id, _ => { }));
    }

    public bool TryOpen(GameState state)
    {
        if (state is GameState.PetGetTipsPanel or GameState.PetNewGetAnimationPanel)
        {
            GetPetManager.Instance.ShowPet(Owned);
            return true;
        }

        if (state == GameState.PetDetailsPanel)
        {
            PetShowManager.Instance.ShowPet(Owned);
            return true;
        }

        if (state == GameState.PetHomeOperatorUI)
        {
            PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);
            return true;
        }

        if (IslandInputOf(state) is { } islandInput)
        {
            // The places are made up before the screen opens, since these screens expect pets on
            // the island.
            new PetDebugOptions().MakeUpPlaces();
            UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, islandInput);
            return true;
        }

        if (InputOf(state) is not { } input) return false;
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, input);
        return true;
    }

    /// <summary>For the screens that need pets on the island.</summary>
    private static object? IslandInputOf(GameState state) => state switch
    {
        GameState.PetChoicePanel => 2,
        GameState.PetInteractivePanel => 1,
        GameState.PetInteractivePopPanel => Owned,
        GameState.PetTokenDetailsPanel => "",
        _ => null,
    };

    /// <summary>
    /// A null means that the state has no input here. PetGetPiecePanel also ends in null if the pet
    /// has no data, and TryOpen then returns false instead of opening the panel.
    /// </summary>
    private static object? InputOf(GameState state) => state switch
    {
        GameState.BuyPetPanel or GameState.PetUnlockPanel or GameState.PetGetAnimationPanel => Sold,
        GameState.GetPetPanel => CharacterEnum.PNC,
        GameState.PetGetPiecePanel => (int?)Pets.GetPetDataByPetId(Sold)?.PetNormalUnlockType,
        _ => null,
    };
}
