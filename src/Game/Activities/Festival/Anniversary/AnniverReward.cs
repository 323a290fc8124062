using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What a mark of the celebration gives.</summary>
/// <param name="Item">Goods, a level, or the goods that stand for a card.</param>
public sealed record AnniverReward(FestivalRewardType Type, int Item, int Count)
{
    public string Name => Type == FestivalRewardType.Level ? LevelNames.Of((PuzzleName)Item)
        : GoodItemsManager.Instance.GetIconName((GoodsType)Item) + (Type == FestivalRewardType.Goods ? $" x{Count}" : "");

    /// <summary>Reads type, id and count joined by "_"; another text gives nothing.</summary>
    public static AnniverReward Parse(string text) => text.Split('_') is [var type, var item, var count]
        ? new((FestivalRewardType)IdList.Number(type), IdList.Number(item), IdList.Number(count))
        : new(FestivalRewardType.None, 0, 0);

    public void ShowIn(RewardPicture picture)
    {
        if (Type == FestivalRewardType.Level) picture.ShowLevel((PuzzleName)Item);
        else picture.ShowGoods((GoodsType)Item);
    }
}
