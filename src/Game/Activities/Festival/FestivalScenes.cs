namespace Brenvale.Game.Activities.Festival;

/// <summary>The scenes under which the reports count the goods of a request.</summary>
internal static class FestivalScenes
{
    public static readonly GoodsScenes Cards = new(52, 34);
    public static readonly GoodsScenes Targets = new(52);
    public static readonly GoodsScenes Boxes = new(49);
    public static readonly GoodsScenes Bags = new(56, 35);
    public static readonly GoodsScenes Tasks = new(57);
    public static readonly GoodsScenes Offers = new(49, 38);
}
