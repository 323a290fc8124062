using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The anniversary.</summary>
public sealed class AnniversaryManager : PendingKitActivity<AnniversaryManager>
{
    [Pending("festival")]
    public bool IsRechargeRebateOpenRedPoint() => false;

    [Pending("festival")]
    public void Init()
    {
    }

    [Pending("festival")]
    public List<int> KitIds { get; } = [];

    [Pending("festival")]
    public bool IsOpenFromAnniversary;

    [Pending("festival")]
    public void ShowAnniversaryUIByType(AnniversaryUIType type, AnniversaryUIScrollType scroll)
    {
    }

    [Pending("festival")]
    public void SetIsRechargeRebateOpen() { }

    [Pending("festival")]
    public bool IsShowFirstRechargeRebate(PayProductEnum product) => false;

    [Pending("festival")]
    public int AddRebate(PayProductEnum product, int diamonds) => 0;
}
