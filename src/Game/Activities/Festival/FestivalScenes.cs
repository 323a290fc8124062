namespace Brenvale.Game.Activities.Festival;

/// <summary>The scenes under which the reports count the goods of a request.</summary>
internal readonly record struct FestivalScenes(int Diamonds, int Coins)
{
    public static readonly FestivalScenes Cards = new(34, 52);
    public static readonly FestivalScenes Targets = new(0, 52);
    public static readonly FestivalScenes Boxes = new(0, 49);
    public static readonly FestivalScenes Bags = new(35, 56);
    public static readonly FestivalScenes Tasks = new(0, 57);
    public static readonly FestivalScenes Offers = new(38, 49);

    public int Of(GoodsType goods) => goods switch { GoodsType.Diamond => Diamonds, GoodsType.Coin => Coins, _ => 0 };
}
