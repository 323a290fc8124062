namespace Brenvale.Game.Activities.Hub;

/// <summary>Opens an activity's VIP dialog by itself.</summary>
internal static class VipGreeting
{
    /// <summary>Whether a VIP player has not taken the activity's gift.</summary>
    public static bool HasGift(VipEnterType activity) =>
        PlayerDataManager.Instance.IsVipInEffect() && !ActivityVipGifts.Instance.IsHadGetVip(activity);

    /// <summary>For VIP players until they have taken the gift; false when nothing has opened.</summary>
    public static bool ShowGift(VipEnterType activity)
    {
        if (!HasGift(activity)) return false;

        UIManager.Instance.ShowActivityVip(activity);
        return true;
    }

    /// <summary>For other players, once in an edition of the activity.</summary>
    public static void OfferOnce(VipEnterType activity, StoredInt wasOffered)
    {
        if (wasOffered.IsSet || PlayerDataManager.Instance.IsVipInEffect()) return;

        wasOffered.IsSet = true;
        UIManager.Instance.ShowActivityVip(activity);
    }
}
