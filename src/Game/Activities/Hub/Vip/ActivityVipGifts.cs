using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The gift that VIP players take once in each activity. Only then do the activity's VIP perks begin.</summary>
public sealed class ActivityVipGifts : InnerSingleton<ActivityVipGifts>
{
    /// <summary>The gift of an activity was taken.</summary>
    public Signal<VipEnterType> PackReceived { get; } = new();

    /// <summary>Its key in the player's save, which the activity deletes before its next season; null for one without a gift.</summary>
    public string? KeyOf(VipEnterType activity) => ActivityVipPerk.Of(activity)?.GiftKey;

    public bool IsHadGetVip(VipEnterType activity) =>
        ActivityVipPerk.Of(activity) is { GiftKey: { } key } perk && UserDataManager.Instance.GetInt(key) == perk.Edition;

    public void GetVip(VipEnterType activity)
    {
        if (ActivityVipPerk.Of(activity) is not { GiftKey: { } key } perk) return;

        UserDataManager.Instance.SetInt(key, perk.Edition);
        PackReceived.Raise(activity);
    }
}
