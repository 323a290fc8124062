using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>
/// What the kit catalogue asks. An activity with one kit at a time names its <see cref="KitMode"/> for the box of its kits, and says by
/// <see cref="IKitOwner"/> and <see cref="IRunningKits"/> whether it hides and leads them.
/// </summary>
public abstract partial class CalendarActivity : IKitCard
{
    /// <summary>The activity with the lowest place answers first for a kit that several claim. A new one comes last.</summary>
    public virtual int KitPlace => int.MaxValue;

    public virtual IEnumerable<RunningKit> RunningKits =>
        IsActivated() && GetLevelKitId() > 0 ? [new(GetLevelKitId(), GetActivityThemeId(), StartDate)] : [];

    /// <summary>How the levels of its kits are won; none for an activity without kits of its own.</summary>
    protected virtual PlayMode KitMode => PlayMode.None;

    /// <summary>The number of the picture on the boxes of its kits; null when each kit has its own.</summary>
    protected virtual int? KitIcon => null;

    public virtual KitRun? RunOf(Kit kit) => GetLevelKitId() == (int)kit ? new(IsActivated(kit), IsEnd(kit)) : null;

    /// <summary>Whether any of its rounds offers a kit of its play mode.</summary>
    public virtual bool HasKit(Kit kit) => kit != Kit.None;

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => HasBox(kit, mode);

    bool IKitCard.IsRecommended(Kit kit, PlayMode mode) => IsRecommended(kit, mode);

    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) =>
        StateOf(kit, mode) is { } state ? state with { Icon = state.Icon ?? KitIcon } : null;

    internal virtual bool HasBox(Kit kit, PlayMode mode) => IsKitMode(mode);

    internal virtual bool IsRecommended(Kit kit, PlayMode mode) => HasBox(kit, mode);

    internal virtual ActivityKitState? StateOf(Kit kit, PlayMode mode) => IsKitMode(mode) ? StateOf(kit) : null;

    /// <summary>An activity whose rounds offer kits in turn. A kit that it has never offered does not count as unlocked.</summary>
    private protected virtual ActivityKitState StateOf(Kit kit)
    {
        var state = ActivityKitStates.Unlock(this, kit);
        return state with { IsUnlocked = state.IsUnlocked && HasKit(kit), IsLater = OffersLater(kit) };
    }

    /// <summary>Those of its kits that it has not offered yet.</summary>
    protected IEnumerable<int> NotOfferedYet(IEnumerable<int> kits) =>
        kits.Where(kit => kit > 0 && !IsActivated((Kit)kit) && !IsEnd((Kit)kit));

    private bool IsKitMode(PlayMode mode) => mode != PlayMode.None && mode == KitMode;
}
