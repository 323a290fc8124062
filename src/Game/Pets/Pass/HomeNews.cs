namespace Brenvale.Game.Pets;

/// <summary>Things for the island and the small house that were won somewhere else.</summary>
internal static class HomeNews
{
    private static PetHomeManager Home => PetHomeManager.Instance;

    private static GoodItemsManager Goods => GoodItemsManager.Instance;

    /// <summary>What goods are for the island or the small house; none for all others.</summary>
    public static PetHomeLevelRewardType KindOf(GoodsType goods) => Goods.GetSubType(goods) switch
    {
        GoodsSubType.Home_Sky => PetHomeLevelRewardType.HomeSky,
        GoodsSubType.Home_Decorate => PetHomeLevelRewardType.Decorate,
        GoodsSubType.Furntinue_Draw => PetHomeLevelRewardType.DrawingPape,
        GoodsSubType.SmallHouse_Draw or GoodsSubType.SmallHouse_GroundBase => PetHomeLevelRewardType.HousePape,
        _ => PetHomeLevelRewardType.None,
    };

    /// <summary>Marks what was won as new, and asks for the home, whose record tells what can be made and placed now.</summary>
    public static void Mark(List<GoodsType> won, int source)
    {
        foreach (var goods in won)
        {
            switch (KindOf(goods))
            {
                case PetHomeLevelRewardType.HomeSky when Home.GetSkyById(Goods.GetSkyIdByGoodsType(goods)) is { } sky:
                    sky.IsShowNewTag = true;
                    PassReports.SkyWon(sky.SkyId);
                    break;
                case PetHomeLevelRewardType.Decorate when Home.GetDecorateBagDataByGoodsId((int)goods) is { } decoration:
                    decoration.HaveNewTag = true;
                    PassReports.DecorationWon(source, decoration.Id);
                    break;
                case PetHomeLevelRewardType.HousePape
                    when SmallHouseManager.Instance.GetHouseModelDataById(Goods.GetHouseModelIdByGoodsType(goods)) is { } model:
                    model.HaveNewTag = true;
                    break;
            }
        }

        if (won.Exists(goods => KindOf(goods) != PetHomeLevelRewardType.None)) Home.LoadDataFromServer();
    }
}
