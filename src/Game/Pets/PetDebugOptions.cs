using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Opens the pets' screens and gives what they need, as long as no island leads to them.</summary>
public sealed class PetDebugOptions : IDebugOptions
{
    private const int Pieces = 10;
    private const int Gifts = 3;

    private static UIManager Ui => UIManager.Instance;

    private static PetDataManager Pets => PetDataManager.Instance;

    public PetEnum Pet { get; set; } = PetEnum.PNCM;

    public void GivePetPieces()
    {
        if (Pets.GetPetDataByPetId(Pet) is { } pet) PlayerDataManager.Instance.AddGoods(pet.PetNormalUnlockType, Pieces);
    }

    public void GivePetGifts()
    {
        foreach (var gift in Pets.GetPetGiftList()) PlayerDataManager.Instance.AddGoods((GoodsType)gift.GiftGoodId, Gifts);
    }

    public void ShowPetList() => Ui.ShowUI(GameState.PetListPanel);

    public void ShowCelebration() => Ui.ShowUIWithInputData(GameState.PetGetAnimationPanel, UIGroup.SECOND, Pet);

    public void ShowPiecesOfOwnersPet() =>
        Ui.ShowUIWithInputData(GameState.GetPetPanel, UIGroup.SECOND, Pets.GetPetDataByPetId(Pet)?.GetMannerCharacterId);

    public void ShowWonPieces() =>
        Ui.ShowUIWithInputData(GameState.PetGetPiecePanel, UIGroup.SECOND, (int?)Pets.GetPetDataByPetId(Pet)?.PetNormalUnlockType);
}
