using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>What the box of an activity's kit says, and the forms that activities share.</summary>
internal static class ActivityKitStates
{
    public static ActivityKitSigns SignsOf(Kit kit)
    {
        if (KitUnlockGuard.ReleasedOffers is { } offers && offers.IsLimitedPurchaseKit(kit)) return SignsOfOffer(kit, offers);

        var mode = PlayerDataManager.Instance.GetPlayModeByKitId(kit);
        var states = ActivityManagers.InOrder<IKitCard>().Select(activity => activity.StateOf(kit, mode));
        return states.FirstOrDefault(state => state is not null)?.ToSigns() ?? new();
    }

    internal static ActivityKitSigns SignsOfOffer(Kit kit, ILimitedPurchase offers)
    {
        var isEarlier = offers.GetEndActivityKitId().Contains(kit);
        if (offers.IsKitUnlockAll(isEarlier ? kit : offers.CurLimitedPurchaseKit)) return new();
        return isEarlier || !offers.IsActive()
            ? new() { HasIcon = true, IsOver = true, HasMarker = true }
            : new() { HasIcon = true, IsLimitedOffer = true, Countdown = offers.GetKitBuyLeftTime() };
    }

    internal static string Clock(long milliseconds) => Texts.Get(TextId.TimeLeft)
        + (milliseconds < 1 ? Texts.Get(TextId.KitActivityEnded) : U2TimeUtils.CommonTimeFormat(milliseconds / 1000));

    /// <summary>An activity that is done when it is finished.</summary>
    internal static ActivityKitState Finish(bool isRunning, bool isEnded, bool isFinished, TimeSpan left) =>
        new(ActivityKitLayout.Finish, isRunning, isEnded, isFinished, U2TimeUtils.TimeLeft(left));

    /// <summary>A tower, for which the kit of an earlier edition counts as ended.</summary>
    internal static ActivityKitState Tower(IKitCardActivity tower, Kit kit)
    {
        var isCurrent = tower.GetLevelKitId() == (int)kit;
        return Finish(isCurrent && tower.IsActivated(), !isCurrent || tower.IsEnd(), tower.IsFinishedByKitId(kit), tower.LeftTime());
    }

    /// <summary>An activity that is done when the kit is unlocked.</summary>
    internal static ActivityKitState Unlock(IKitCardActivity activity, Kit kit) => State(
        kit, ActivityKitLayout.Unlock, activity.IsActivated(kit), activity.IsEnd(kit), activity.IsFinished(),
        Clock(activity.GetLeftTime()));

    /// <summary>An activity that answers for all its kits alike.</summary>
    internal static ActivityKitState Whole(IKitCardActivity activity, Kit kit, ActivityKitLayout layout) =>
        State(kit, layout, activity.IsActivated(), activity.IsEnd(), activity.IsFinished(), Clock(activity.GetLeftTime()));

    internal static ActivityKitState State(
        Kit kit, ActivityKitLayout layout, bool isRunning, bool isEnded, bool isFinished, string countdown) =>
        new(layout, isRunning, isEnded, isFinished, countdown)
        {
            IsUnlocked = PlayerDataManager.Instance.GetFirstUnlockLevelByKit(kit) == PuzzleName.None,
        };
}
