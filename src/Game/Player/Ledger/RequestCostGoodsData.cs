using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>One spend that waits for the server. It keeps its uuid through every retry, so that it is booked once.</summary>
/// <param name="costBusinessType">What the goods are spent on.</param>
/// <param name="aferCostNumLocal">The count that would be left on this device.</param>
public sealed record RequestCostGoodsData(
    GoodsType costType, int costBusinessType, int costNum, int aferCostNumLocal, List<GoodsSynInitItem>? addResourceBodyList = null)
{
    public List<GoodsSynInitItem> addResourceBodyList { get; } = [.. addResourceBodyList ?? []];

    public string uuid { get; } = U2Utils.GetGuid();
}
