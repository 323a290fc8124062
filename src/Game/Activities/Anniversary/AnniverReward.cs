using Brenvale.Game.Activities.Festival;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>What a mark of the celebration gives.</summary>
/// <param name="Item">Goods, a level, a head, a frame or the goods of a card.</param>
public sealed record AnniverReward(FestivalRewardType Type, int Item, int Count)
{
    public string Name => FestivalPictures.NameOf(Type, Item) + (Type == FestivalRewardType.Goods ? $" {Texts.Times(Count)}" : "");

    /// <summary>Reads type, id and count joined by "_"; another text gives nothing.</summary>
    public static AnniverReward Parse(string text) => text.Split('_') is [var type, var item, var count]
        ? new((FestivalRewardType)IdList.Number(type), IdList.Number(item), IdList.Number(count))
        : new(FestivalRewardType.None, 0, 0);
}
