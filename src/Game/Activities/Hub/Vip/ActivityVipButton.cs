using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Leads to what VIP brings in an activity, with a dot while a VIP player's gift waits there.</summary>
public sealed class ActivityVipButton : Component
{
    public VipEnterType Activity;
    public SceneObject GiftDot = null!;

    protected override void OnStart()
    {
        var gifts = ActivityVipGifts.Instance;
        this.Listen<VipEnterType>(h => gifts.OnRecieveVIPPackage += h, h => gifts.OnRecieveVIPPackage -= h, _ => Show());
        this.ListenToNotice("ON_MonthCardStateChange", Show);
        Show();
    }

    private void Show() => GiftDot.SetActive(VipGreeting.HasGift(Activity));

    private void OnClickVipHandler() => UIManager.Instance.ShowActivityVip(Activity);
}
