/*
 * Offers debug actions that give pieces and gifts, make up the places of the pet home, and open
 * the pets' screens. The actions for a single pet use the Pet property, and look its data up anew
 * on each call.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Opens the pets' screens and gives what they need.</summary>
public sealed class PetDebugOptions : IDebugOptions
{
    private const int Pieces = 10;
    private const int Gifts = 3;

    private static UIManager Ui => UIManager.Instance;

    private static PetDataManager Pets => PetDataManager.Instance;

    public PetEnum Pet { get; set; } = PetEnum.PNCM;

    public void GivePetPieces()
    {
        // Nothing is given when the chosen pet has no data, since the goods to add are known only
        // from there.
        if (Pets.GetPetDataByPetId(Pet) is { } pet) PlayerDataManager.Instance.AddGoods(pet.PetNormalUnlockType, Pieces);
    }

    public void GivePetGifts()
    {
        foreach (var gift in Pets.GetPetGiftList()) PlayerDataManager.Instance.AddGoods((GoodsType)gift.GiftGoodId, Gifts);
    }

    /// <summary>Three places for trying the screens: Thimble has found something, one is free, one is closed.</summary>
    public void MakeUpPlaces()
    {
        var pet = new PetUnlockData { petId = (int)PetEnum.CangShu, unlockState = 1, eventState = 1 };
        // Handed over in the shape of a server reply, with the player's present count of tokens.
        // The first place names the same petId as the only entry of petList, so the two must
        // change together.
        PetHomeManager.Instance.Adopt(new PetHomeConfigResData
        {
            homeToken = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken),
            maxGiftTimes = 5,
            petList = [pet],
            petPointList =
            [
                new() { id = 1, state = 1, petId = pet.petId, rewardToken = 300, rewardTime = 300, timeLimit = 8 },
                new() { id = 2, state = 1, timeLimit = 8 },
                new() { id = 3, rewardTime = -1, timeLimit = 8 },
            ],
        });
    }

    public void UnlockPetHome() => ActivityDebugOptions.Unlock(FunctionIdType.PetHome);

    public void OpenPetHome() => PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);

    public void ShowPetList() => Ui.ShowUI(GameState.PetListPanel);

    public void ShowCelebration() => Ui.ShowUIWithInputData(GameState.PetGetAnimationPanel, UIGroup.SECOND, Pet);

    public void ShowPiecesOfOwnersPet() =>
        Ui.ShowUIWithInputData(GameState.GetPetPanel, UIGroup.SECOND, Pets.GetPetDataByPetId(Pet)?.GetMannerCharacterId);

    /// <summary>
    /// The cast makes the input a boxed int, as PassRewards passes to the same panel, instead of a
    /// boxed GoodsType; without data for the pet it is null.
    /// </summary>
    public void ShowWonPieces() =>
        Ui.ShowUIWithInputData(GameState.PetGetPiecePanel, UIGroup.SECOND, (int?)Pets.GetPetDataByPetId(Pet)?.PetNormalUnlockType);
}
