namespace Brenvale.Game.Pets;

/// <summary>A plan of furniture or a sky that the player lacks, with the ways to it.</summary>
/// <param name="Id">Of the furniture or the sky.</param>
/// <param name="Thing">The name of the furniture, while <paramref name="Name"/> is that of its plan.</param>
/// <param name="Icon">A bundle with a sprite of the same name.</param>
/// <param name="Goods">The goods that stand for it.</param>
public sealed record HomeOffer(BuildBtnTypeEnum Tab, int Id, string Name, string Thing, string Icon, GoodsType Goods, List<HomeWay> Ways)
{
    public bool IsSky => Tab == BuildBtnTypeEnum.Sky;

    /// <summary>The way that season tokens pay for; null when they don't.</summary>
    public HomeWay? SeasonWay => Ways.Find(way => way.Type == FurnitureUnlockType.BpFurnitureToken);

    public static HomeOffer Of(FurnitureData piece) => new(
        BuildBtnTypeEnum.Build, piece.FurnitureId, piece.FurnitureDrawName, piece.FurnitureName, piece.FurnitureGrayIconPath,
        (GoodsType)piece.FurnitureNeedDrawId, WaysOf(piece.UnlockTypes, piece.FurnitureUnlockVar));

    public static HomeOffer Of(SkyData sky) => new(
        BuildBtnTypeEnum.Sky, sky.SkyId, sky.SkyName, sky.SkyName, sky.SkyIconPath, sky.Goods,
        WaysOf(sky.UnlockTypes, sky.SkyUnlockVar));

    private static List<HomeWay> WaysOf(List<FurnitureUnlockType> types, List<int> values) =>
        [.. types.Select((type, index) => new HomeWay(type, values.ElementAtOrDefault(index)))];
}
