using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What <see cref="FestivalAllRewardPanel"/> shows.</summary>
/// <param name="OnClosed">Runs when the player has seen it.</param>
public sealed record FestivalAllRewardData(List<SpringRewardItemData> SpringRewardDataList, Action? OnClosed = null)
{
    public static FestivalAllRewardData Of(IEnumerable<CBagItem> goods, Action? onClosed = null) =>
        new([.. goods.Select(item => new SpringRewardItemData(0, item.itemId, FestivalRewardType.Goods, item.itemNum))], onClosed);
}
