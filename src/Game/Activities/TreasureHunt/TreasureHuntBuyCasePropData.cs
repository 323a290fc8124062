using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The offer of one case: what it costs and holds, and the totals after a purchase.</summary>
public sealed class TreasureHuntBuyCasePropData
{
    public int caseGoodsId;
    public int energySum;
    public List<CBagItem> consumeItemList = [];
    public List<CBagItem> obtainItemList = [];
    public List<CBagItem> changeItemList = [];
}

/// <summary>The reply to buying a case.</summary>
public sealed class TreasureHuntBuyCasePropResData : MessageDataTemplate<TreasureHuntBuyCasePropData>;
