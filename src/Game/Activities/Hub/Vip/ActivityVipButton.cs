using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Leads to what VIP brings in an activity, with a dot while a VIP player's gift waits there.</summary>
public sealed class ActivityVipButton : Component
{
    public VipEnterType Activity;
    public SceneObject GiftDot = null!;

    /// <summary>Moves until the player is a VIP and has taken the gift.</summary>
    public Tween? VipIcon;

    protected override void OnStart()
    {
        var gifts = ActivityVipGifts.Instance;
        this.Listen(gifts.PackReceived, _ => Show());
        this.Listen(VipDataManager.Instance.StateChanged, Show);
        Show();
    }

    private void Show()
    {
        var hasGift = VipGreeting.HasGift(Activity);
        GiftDot.SetActive(hasGift);
        if (VipIcon != null) VipIcon.Enabled = hasGift || !OverAllActivityBase.IsVip;
    }

    private void OnClickVipHandler() => UIManager.Instance.ShowActivityVip(Activity);
}
