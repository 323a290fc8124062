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
            if (!IsMustReleaseLimited()) return [];

            InitLocalData();
            return IsActive() ? [new RunningKit(GetLevelKitId(), GetActivityThemeId(), StartDate)] : [];
        }
    }

    public KitRun? RunOf(Kit kit) => CurLimitedPurchaseKit == kit ? new(IsActive(), IsEnd()) : null;

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => CurLimitedPurchaseKit == kit || GetEndActivityKitId().Contains(kit);

    /// <summary>The box of an offer has a form of its own.</summary>
    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) => null;
}
