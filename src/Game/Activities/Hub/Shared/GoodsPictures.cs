using Brenvale.Game.Pets;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The pictures of goods that have no icon, because they stand for a thing of another feature.</summary>
internal static class GoodsPictures
{
    private static GoodItemsManager Goods => GoodItemsManager.Instance;

    /// <summary>The bundle whose sprite of the same name shows the goods; null when their record or its picture is missing.</summary>
    public static string? BundleOf(GoodsType goods, GoodsSubType kind) =>
        NameOf(goods, kind) is { Length: > 0 } name ? name.ToLowerInvariant() : null;

    private static string? NameOf(GoodsType goods, GoodsSubType kind) => kind switch
    {
        GoodsSubType.Furntinue_Draw => PetHomeManager.Instance.GetFurnitureByDrawPaperId((int)goods)?.FurnitureGrayIconPath,
        GoodsSubType.PersonalCardBg =>
            PlayerHeadManager.Instance.GetPlayerCardDataById(PlayerHeadManager.Instance.GetPlayerCardIdByGoodsId(goods))?.CardIconName,
        GoodsSubType.Home_Sky => PetHomeManager.Instance.GetSkyById(Goods.GetSkyIdByGoodsType(goods))?.SkyIconPath,
        GoodsSubType.Home_Decorate => PetHomeManager.Instance.GetDecorateBagDataById(Goods.GetDecorateIdByGoodsType(goods))?.IconName,
        GoodsSubType.SmallHouse_Draw or GoodsSubType.SmallHouse_GroundBase =>
            SmallHouseManager.Instance.GetHouseModelDataById(Goods.GetHouseModelIdByGoodsType(goods))?.IconName,
        _ => null,
    };
}
