namespace Brenvale.Game.Pets;

/// <summary>Shows pets, skies and things for the island from all sides before the player has them.</summary>
internal static class RewardPreview
{
    private static UIManager Ui => UIManager.Instance;

    private static GoodItemsManager Goods => GoodItemsManager.Instance;

    public static bool CanShow(GoodsType goods) =>
        Goods.GetSubType(goods) == GoodsSubType.Pet_Piece || HomeNews.KindOf(goods) != PetHomeLevelRewardType.None;

    /// <param name="hearts">What reaches the reward; below 0 when nothing does.</param>
    /// <param name="isPaidRow">Only the paid row gives it.</param>
    public static void Open(GoodsType goods, int hearts, bool isPaidRow)
    {
        if (Goods.GetSubType(goods) == GoodsSubType.Pet_Piece)
        {
            if (PetDataManager.Instance.GetPetDataByPetPieceId(goods) is { } pet)
                Ui.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, pet.PetId);
        }
        else if (HomeNews.KindOf(goods) == PetHomeLevelRewardType.HomeSky)
        {
            PetHomeManager.Instance.LoadSkyPreview(Goods.GetSkyIdByGoodsType(goods), isChangeScene: true);
        }
        else
        {
            Ui.ShowUIWithInputData(GameState.HomeBattlePreviewPanel, UIGroup.SECOND, new RewardPreviewData(goods, hearts, isPaidRow));
        }
    }
}
