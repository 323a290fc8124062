using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>One spend that waits for the server. It keeps its uuid through every retry, so that it is booked once.</summary>
/// <param name="CostBusinessType">What the goods are spent on.</param>
/// <param name="AfterCostNumLocal">The count that would be left on this device.</param>
public sealed record RequestCostGoodsData(
    GoodsType CostType, int CostBusinessType, int CostNum, int AfterCostNumLocal, List<GoodsSynInitItem>? AddResourceBodyList = null)
{
    public List<GoodsSynInitItem> AddResourceBodyList { get; } = [.. AddResourceBodyList ?? []];

    public string Uuid { get; } = U2Utils.GetGuid();
}
