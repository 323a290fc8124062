using Brenvale.Game.Home;

namespace Brenvale.Game.Store;

/// <summary>What the kit catalogue asks.</summary>
public abstract partial class LimitedPurchase<T>
{
    public virtual int KitPlace => 150;

    public IEnumerable<RunningKit> RunningKits
    {
        get
        {
            if (!IsMustRealeseLimited()) return [];

            InitLocalData();
            return IsActive() ? [new RunningKit(GetLevelKitId(), GetActivityThemeId(), StartDate)] : [];
        }
    }

    public KitRun? RunOf(Kit kit) => curLimitedPurchaseKit == kit ? new(IsActive(), IsEnd()) : null;

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => curLimitedPurchaseKit == kit || GetEndActivityKitId().Contains(kit);

    /// <summary>The box of an offer has a form of its own.</summary>
    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) => null;
}
